/*
 * Holds the French wording for getting into an existing account: logging in, changing or
 * recovering a password, confirming an e-mail address and explaining failed authentication. The
 * constants share no state, and the code that detects a failure chooses the key to show. Limits
 * are written out as text, so changePassword and logIn both have to follow if the 8-character
 * minimum moves.
 */
import type { Copy } from '../../copy';

/**
 * The two too-short messages differ only in which password they blame, so they need to be edited
 * together. errors.submit names no cause and fits a change that failed for some other reason. The
 * {{email}} slot sits in the middle of its sentence, so leaving it unfilled would show the braces
 * to the member.
 */
export const changePassword: Copy['changePassword'] = {
  title: 'Mot de passe',
  currentPasswordLabel: 'Mot de passe actuel',
  newPasswordLabel: 'Nouveau mot de passe',
  confirmNewPasswordLabel: 'Nouveau mot de passe, encore une fois',
  hideAllPasswords: 'Masquer les mots de passe',
  showAllPasswords: 'Afficher les mots de passe',
  submit: 'Changer',
  errors: {
    currentPasswordTooShort: 'Ton mot de passe actuel est trop court (8 caractères minimum)',
    incorrectPassword: 'Ton mot de passe actuel est incorrect',
    newPasswordsDoNotMatch: 'Tes nouveaux mots de passe sont différents',
    newPasswordTooShort: 'Ton nouveau mot de passe est trop court (8 caractères minimum)',
    submit: 'Ton mot de passe n’a pas pu être changé. Réessaie',
  },
  forgotPassword: 'Mot de passe oublié ?',
  sentForgotPasswordEmail: 'On a envoyé à {{email}} un lien pour choisir un nouveau mot de passe',
};

/**
 * Success and failure are worded around the link being sent, not around the password itself: at
 * this stage nothing has been changed yet.
 */
export const forgotPassword: Copy['forgotPassword'] = {
  title: 'Mot de passe oublié ?',
  subtitle: 'On t’envoie un lien pour en choisir un nouveau',
  errors: {
    email: 'Indique une adresse e-mail valide',
    submit: 'Oh non ! Ton lien n’est pas parti. Réessaie',
  },
  success: 'Un e-mail est en route, il t’explique la suite !',
};

/**
 * incorrectEmailDetails and incorrectPassword hold the same sentence, so the member learns that
 * the pair does not match but not which half is wrong; editing just one would undo that. The
 * length messages describe an inclusive range: by their wording 8 and 99 characters pass, while 7
 * and 100 do not.
 */
export const logIn: Copy['logIn'] = {
  hide: 'Masquer',
  show: 'Afficher',
  title: 'Se connecter',
  subtitle: 'Quel plaisir de te revoir',
  submit: 'Se connecter',
  isNew: 'Première fois sur zorvela ?',
  signUp: 'S’inscrire',
  errors: {
    emailInvalid: 'Cette adresse e-mail n’est pas valide',
    incorrectEmailDetails: 'L’adresse e-mail et le mot de passe ne correspondent pas.',
    passwordTooShort: '8 caractères minimum',
    passwordTooLong: '99 caractères maximum',
    incorrectPassword: 'L’adresse e-mail et le mot de passe ne correspondent pas.',
    submitError: 'Oh non. La connexion n’a pas marché. Réessaie.',
  },
  forgotPassword: 'Mot de passe oublié ?',
};

/**
 * subtitle1 stops after "à" and has no slot, so the address has to be shown right after it. That
 * differs from sentForgotPasswordEmail in changePassword, which takes the address inside the
 * sentence.
 */
export const verification: Copy['verification'] = {
  title: 'Confirme ton adresse e-mail',
  title2: 'Tu y es presque !',
  subtitle1: 'On a envoyé un lien de confirmation à',
  resendEmail: 'Renvoyer l’e-mail',
  emailSent: 'E-mail envoyé',
  accountVerified: 'Ton compte est confirmé',
  logIn: 'Se connecter',
  continue: 'Continuer',
};

/**
 * Keys are Firebase Auth error codes without their "auth/" prefix, so the prefix must be removed
 * before the lookup: "auth/weak-password" finds its text under "weak-password". Codes with no
 * entry here need a fallback, and unknown-error has a text general enough for that. The hyphens
 * make the quotes around the keys necessary. In invalid-phone-number the square brackets are shown
 * as they are and are not slots.
 */
export const firebaseAuth: Copy['firebaseAuth'] = {
  errors: {
    'unknown-error': 'Une erreur inconnue s’est produite',
    'wrong-password': 'Le mot de passe ne correspond pas',
    'too-many-requests': 'Trop de tentatives de connexion ont échoué : l’accès à ce compte est bloqué pour le moment. Réessaie plus tard.',
    'email-already-in-use': 'Cette adresse e-mail est déjà utilisée',
    'invalid-custom-token': 'Le format du jeton de connexion est incorrect',
    'invalid-email': 'Adresse e-mail non valide',
    'user-mismatch': 'Ces identifiants ne sont pas ceux du compte connecté auparavant.',
    'requires-recent-login': 'Pour ta sécurité, reconnecte-toi avant de réessayer',
    'account-exists-with-different-credential': 'Un compte existe déjà avec cette adresse e-mail, mais avec un autre mode de connexion. Connecte-toi avec celui que tu as choisi à l’inscription.',
    'user-disabled': 'Ce compte a été désactivé par un administrateur.',
    'user-token-expired': 'Ta connexion a expiré. Reconnecte-toi.',
    'user-not-found': 'Aucun compte ne correspond. Il a peut-être été supprimé.',
    'invalid-user-token': 'Ta connexion n’est plus valide. Reconnecte-toi.',
    'weak-password': 'Ce mot de passe n’est pas valide.',
    'operation-not-allowed': 'Cette opération n’est pas autorisée. Le service doit d’abord être activé dans la console.',
    'network-request-failed': 'Le réseau ne répond pas. Réessaie.',
    'internal-error': 'Une erreur interne s’est produite. Réessaie.',
    'invalid-phone-number': 'Indique le numéro de téléphone au format international E.164 : [+][indicatif du pays][numéro sans le premier zéro]',
  },
};
