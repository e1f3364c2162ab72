/*
 * Provides the Italian copy for creating an account and for inviting guests to do so. One export
 * words a full sign-up form with its introduction, another a form whose validation texts are
 * grouped by field and then by rule, and the rest cover the invitation code and the prompts for
 * people who are not logged in. Several texts are halves of a sentence that are joined on screen,
 * so their endings matter as much as their words. Both forms state limits for the same kinds of
 * input, so a changed limit means edits in more than one export.
 */
import type { Copy } from '../../copy';

/**
 * The placeholder tells the user that the code may be left out, so the wording should change if a
 * code ever becomes mandatory.
 */
export const referral: Copy['referral'] = {
  referralCode: 'Codice invito',
  referralCodePlaceholder: 'Inserisci un codice, se ne hai uno',
};

/**
 * acknowledgement stops at "il nostro" and agreement completes it, which lets the second half be
 * styled or tapped separately; the masculine article has to agree with "Accordo". emailEndsWithCon
 * suggests .com to someone who typed an address ending in .con. The three intro subtitles open
 * with the same words and differ in the cause they describe, so a change to the opening applies to
 * sheep, trees and turtle alike.
 */
export const signUp: Copy['signUp'] = {
  hide: 'Nascondi',
  show: 'Mostra',
  title: 'Iscriviti',
  subtitle: 'Entra nella community',
  submit: 'Iscriviti',
  hasAccount: 'Hai già un account?',
  logIn: 'Accedi',
  loginAttempt: 'Vuoi accedere?',
  acknowledgement: 'Iscrivendoti confermi di aver letto e accettato il nostro',
  agreement: 'Accordo per gli utenti',
  errors: {
    emailEndsWithCon: 'Volevi scrivere .com?',
    emailInvalid: 'Questa email non è valida',
    emailTaken: 'Questa email è già in uso',
    passwordTooShort: 'Minimo 8 caratteri',
    passwordTooLong: 'Massimo 99 caratteri',
    submitError: 'Oh no! Non siamo riusciti a creare il tuo account. Riprova.',
    usernameTooShort: 'Scegli un nome utente',
    usernameInvalid: 'Massimo 20 caratteri: solo lettere minuscole e numeri',
    usernameTaken: 'Questo nome utente è già preso',
    connectionError: "C'è un problema di connessione. Riprova.",
  },
  passwordPlaceholder: 'Minimo 8 caratteri',
  usernamePlaceholder: 'Massimo 20 caratteri: solo lettere e numeri',
  intro: {
    headline: 'Trova cibo, bellezza e moda sostenibili, ovunque',
    continueButton: 'Iniziamo',
    subtitle: {
      sheep: 'Quando mangi e fai acquisti con zorvela, aiuti i nostri partner a regalare una vita felice agli animali salvati dagli allevamenti, come la pecora Nuvola.',
      trees: 'Quando mangi e fai acquisti con zorvela, aiuti i nostri partner a far rinascere gli ecosistemi e a proteggere la biodiversità.',
      turtle: 'Quando mangi e fai acquisti con zorvela, aiuti i nostri partner a salvare dal traffico illegale gli animali selvatici, come la tartaruga Pepita.',
    },
  },
};

/**
 * The activity texts come as a pair: activityNoPermissionBodyText asks for notifications to be
 * turned on, and activityPermissionBodyText describes what will appear once they are.
 */
export const notLoggedInSection: Copy['notLoggedInSection'] = {
  profileBodyText: 'Nel tuo profilo trovi le tue recensioni e il tuo impatto',
  signUpButtonText: 'Iscriviti o accedi',
  postReviewBodyText: 'Scrivi una recensione utile o un post che ispira.',
  activityNoPermissionBodyText: 'Attiva le notifiche per non perderti nulla',
  activityPermissionBodyText: 'Qui trovi le notifiche sulle tue attività, sulle tue recensioni e le novità della community',
  activityButtonText: 'Attiva le notifiche',
  yourFeedBodyText: 'Scopri i post e le recensioni delle persone che segui',
  impactBodyText: 'Sostieni una causa che ti sta a cuore, semplicemente dicendo la tua',
};

/**
 * A validation message is reached by field and then rule, for example validation.username.max for
 * a name of 21 characters. referralCode has no required or min entry, in line with its placeholder
 * calling it optional. The validationAuth codes keep the "auth/" prefix, unlike the keys of
 * firebaseAuth, so the two tables cannot be searched with the same string. logIn.header ends in a
 * comma so that a name can follow, and terms runs on into terms2. The \n in title and
 * forgotPasswordSent are deliberate line breaks to keep when rewording.
 */
export const simpleSignUp: Copy['simpleSignUp'] = {
  logIn: {
    header: 'Che bello rivederti,',
  },
  validation: {
    username: {
      required: 'Scegli un nome utente',
      matches: 'Usa solo numeri, lettere e trattini',
      min: 'Il nome utente deve avere almeno 1 carattere',
      max: 'Il nome utente può avere al massimo 20 caratteri',
      exists: 'Questo nome utente è già preso',
    },
    email: {
      required: 'Scrivi la tua email',
      email: 'Questa email non è valida',
    },
    password: {
      required: 'Scrivi la password',
      min: 'La password deve avere almeno 8 caratteri',
      matches: 'La password deve contenere almeno un simbolo, un numero, una lettera minuscola e una maiuscola',
      max: 'La password deve avere meno di 99 caratteri',
    },
    referralCode: {
      matches: 'Usa solo numeri, lettere e trattini',
      max: 'Il codice invito può avere al massimo 20 caratteri',
    },
  },
  validationAuth: {
    password: {
      'unknown-error': 'Qualcosa è andato storto',
      'auth/wrong-password': 'La password non è corretta',
      'auth/too-many-requests': "Dopo troppi tentativi falliti, l'accesso a questo account è temporaneamente bloccato. Riprova più tardi.",
    },
  },
  button: {
    back: 'Indietro',
    login: 'Login',
    continueEmail: "Continua con l'email",
    continuePlatform: 'Continua con {{source}}',
    forgotPassword: 'Password dimenticata?',
    watchAgain: 'Guarda di nuovo',
    submit: 'Iscriviti',
    submitLoading: 'Un attimo...',
    forgotPasswordSent: "Ti abbiamo mandato l'email per reimpostare la password.\nControlla la posta!",
  },
  labels: {
    terms: "Usando l'app accetti i",
    terms2: "Termini d'uso di zorvela",
    divider: 'OPPURE',
  },
  textInput: {
    username: {
      label: 'Nome utente',
      placeholder: 'Nome utente',
    },
    email: {
      label: 'Email',
      placeholder: 'La tua email',
    },
    password: {
      label: 'Password',
      placeholder: 'Password',
    },
    referralCode: {
      label: 'Codice invito',
      placeholder: 'Codice invito (facoltativo)',
    },
  },
  title: 'Facciamo\nconoscenza',
  detailsTitle: 'Raccontaci qualcosa di te',
};
