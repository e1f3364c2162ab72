/*
 * Provides the French wording for joining the app, from the invitation code and the sign-up form
 * to the prompts shown to people who are not logged in. signUp and simpleSignUp are two separate
 * sets with their own labels and error messages, so a changed rule or term may have to be updated
 * in both. Some sentences are split over two keys and only make sense when shown together in
 * order.
 */
import type { Copy } from '../../copy';

/**
 * The placeholder asks for a code only from those who have one, so an empty field has to remain
 * acceptable.
 */
export const referral: Copy['referral'] = {
  referralCode: 'Code d’invitation',
  referralCodePlaceholder: 'Saisis ton code si tu en as un',
};

/**
 * acknowledgement ends in "nos" and agreement completes it, giving "…accepté nos conditions
 * d’utilisation"; whoever joins them supplies the space, and both must be reworded together.
 * Splitting them lets the second part be styled or made tappable on its own. emailEndsWithCon is a
 * question about a likely typing slip, unlike emailInvalid, which rejects the address. The entries
 * under intro.subtitle are alternative endings to the same opening clause, chosen by key.
 */
export const signUp: Copy['signUp'] = {
  hide: 'Masquer',
  show: 'Afficher',
  title: 'S’inscrire',
  subtitle: 'Rejoins la communauté',
  submit: 'S’inscrire',
  hasAccount: 'Tu as déjà un compte ?',
  logIn: 'Se connecter',
  loginAttempt: 'Tu veux te connecter ?',
  acknowledgement: 'En t’inscrivant, tu confirmes avoir lu et accepté nos',
  agreement: 'conditions d’utilisation',
  errors: {
    emailEndsWithCon: 'Tu voulais dire .com ?',
    emailInvalid: 'Cette adresse e-mail n’est pas valide',
    emailTaken: 'Cette adresse e-mail est déjà utilisée',
    passwordTooShort: '8 caractères minimum',
    passwordTooLong: '99 caractères maximum',
    submitError: 'Oh non. Ton compte n’a pas pu être créé. Réessaie.',
    usernameTooShort: 'Choisis un pseudo',
    usernameInvalid: '20 caractères maximum : lettres minuscules et chiffres uniquement',
    usernameTaken: 'Ce pseudo est déjà pris',
    connectionError: 'La connexion a été coupée. Réessaie.',
  },
  passwordPlaceholder: '8 caractères minimum',
  usernamePlaceholder: '20 lettres et chiffres maximum',
  intro: {
    headline: 'Cuisine, beauté, mode : trouve du durable, partout',
    continueButton: 'C’est parti',
    subtitle: {
      sheep: 'Quand tu manges et achètes avec zorvela, tu aides nos partenaires à offrir une vie heureuse à des animaux de ferme sauvés, comme Trèfle le mouton.',
      trees: 'Quand tu manges et achètes avec zorvela, tu aides nos partenaires à restaurer des écosystèmes et à préserver la biodiversité.',
      turtle: 'Quand tu manges et achètes avec zorvela, tu aides nos partenaires à sauver du trafic d’espèces sauvages des animaux comme Galet la tortue.',
    },
  },
};

/**
 * Activity has two body texts: the one for missing permission invites the reader to receive
 * notifications and goes with activityButtonText, while the other explains what will appear once
 * there is some activity.
 */
export const notLoggedInSection: Copy['notLoggedInSection'] = {
  profileBodyText: 'Retrouve tes avis et ton impact sur ton profil',
  signUpButtonText: 'S’inscrire ou se connecter',
  postReviewBodyText: 'Écris un avis utile ou un post inspirant.',
  activityNoPermissionBodyText: 'Reçois des notifications sur ton activité',
  activityPermissionBodyText: 'Les nouvelles de ton activité, de tes avis et de la communauté apparaîtront ici',
  activityButtonText: 'Activer les notifications',
  yourFeedBodyText: 'Découvre les posts et les avis des gens que tu suis',
  impactBodyText: 'Soutiens une cause qui te tient à cœur, juste en donnant ton avis',
};

/**
 * Under validation, each field groups its messages by the rule that failed, so the rule name picks
 * the text: a 21-character username breaks the limit of 20 and gets username.max. referralCode has
 * no required message because the field is optional, as its placeholder says. validationAuth keeps
 * the "auth/" prefix on its Firebase codes, unlike firebaseAuth, so the two tables need different
 * lookup keys. labels.terms runs on into terms2, and logIn.header ends with a comma so that a name
 * can follow. The line break in title fixes where the heading wraps.
 */
export const simpleSignUp: Copy['simpleSignUp'] = {
  logIn: {
    header: 'Quel plaisir de te revoir,',
  },
  validation: {
    username: {
      required: 'Choisis un pseudo',
      matches: 'Utilise uniquement des chiffres, des lettres et des tirets',
      min: 'Ton pseudo doit compter au moins 1 caractère',
      max: 'Ton pseudo ne peut pas dépasser 20 caractères',
      exists: 'Ce pseudo est déjà pris',
    },
    email: {
      required: 'Indique ton adresse e-mail',
      email: 'Cette adresse e-mail n’est pas valide',
    },
    password: {
      required: 'Indique un mot de passe',
      min: 'Le mot de passe doit compter au moins 8 caractères',
      matches: 'Le mot de passe doit contenir au moins un symbole, un chiffre, une minuscule et une majuscule',
      max: 'Le mot de passe doit compter moins de 99 caractères',
    },
    referralCode: {
      matches: 'Utilise uniquement des chiffres, des lettres et des tirets',
      max: 'Le code d’invitation ne peut pas dépasser 20 caractères',
    },
  },
  validationAuth: {
    password: {
      'unknown-error': 'Une erreur s’est produite',
      'auth/wrong-password': 'Le mot de passe ne correspond pas',
      'auth/too-many-requests': 'Trop de tentatives de connexion ont échoué : l’accès à ce compte est bloqué pour le moment. Réessaie plus tard.',
    },
  },
  button: {
    back: 'Retour',
    login: 'Se connecter',
    continueEmail: 'Continuer avec un e-mail',
    continuePlatform: 'Continuer avec {{source}}',
    forgotPassword: 'Mot de passe oublié ?',
    watchAgain: 'Revoir',
    submit: 'S’inscrire',
    submitLoading: 'Un instant…',
    forgotPasswordSent: 'On t’a envoyé un e-mail pour changer de mot de passe.\nRegarde ta boîte de réception !',
  },
  labels: {
    terms: 'En utilisant l’appli zorvela, tu acceptes nos',
    terms2: 'conditions d’utilisation',
    divider: 'OU',
  },
  textInput: {
    username: {
      label: 'Pseudo',
      placeholder: 'Pseudo',
    },
    email: {
      label: 'Email',
      placeholder: 'Ton adresse e-mail',
    },
    password: {
      label: 'Mot de passe',
      placeholder: 'Mot de passe',
    },
    referralCode: {
      label: 'Code d’invitation',
      placeholder: 'Code d’invitation (facultatif)',
    },
  },
  title: 'Faisons\nconnaissance',
  detailsTitle: 'Parle-nous un peu de toi',
};
