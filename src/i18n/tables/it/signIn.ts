/*
 * Holds the Italian wording for getting into an existing account: logging in, changing or
 * resetting a password, confirming an email, and explaining authentication failures. The exports
 * are independent constants with no logic, and a screen's messages for failed input sit in its
 * nested errors object. Some sentences occur in more than one export, such as the
 * forgotten-password question, so a change of wording has to be repeated in each place. Length
 * limits appear here as words and are not enforced by these strings.
 */
import type { Copy } from '../../copy';

/**
 * The error keys separate the current password from the new one, because both share the 8
 * character minimum: 7 characters in either field calls for a different message.
 * newPasswordsDoNotMatch concerns the new password and its repetition, while incorrectPassword
 * concerns the current one. The email slot in sentForgotPasswordEmail takes the address the link
 * went to.
 */
export const changePassword: Copy['changePassword'] = {
  title: 'Password',
  currentPasswordLabel: 'Password attuale',
  newPasswordLabel: 'Nuova password',
  confirmNewPasswordLabel: 'Ripeti la nuova password',
  hideAllPasswords: 'Nascondi le password',
  showAllPasswords: 'Mostra le password',
  submit: 'Cambia',
  errors: {
    currentPasswordTooShort: 'La password attuale è troppo corta (minimo 8 caratteri)',
    incorrectPassword: 'La password attuale non è corretta',
    newPasswordsDoNotMatch: 'Le nuove password non coincidono',
    newPasswordTooShort: 'La nuova password è troppo corta (minimo 8 caratteri)',
    submit: 'Non siamo riusciti ad aggiornare la tua password. Riprova',
  },
  forgotPassword: 'Password dimenticata?',
  sentForgotPasswordEmail: 'Abbiamo inviato a {{email}} un link per reimpostare la password',
};

/**
 * errors.email is about the form of the address, errors.submit about a request that failed, so the
 * second one invites the user to try again.
 */
export const forgotPassword: Copy['forgotPassword'] = {
  title: 'Password dimenticata?',
  subtitle: 'Ti mandiamo un link per reimpostarla',
  errors: {
    email: "Scrivi un'email valida",
    submit: 'Accidenti! Non siamo riusciti a inviarti il link. Riprova',
  },
  success: "Ti abbiamo mandato un'email con tutte le istruzioni!",
};

/**
 * incorrectEmailDetails and incorrectPassword carry the same sentence, so the reader is not told
 * which of the two was wrong; keep them identical to preserve that. The length messages describe a
 * range of 8 to 99: 7 characters is too short, 100 too long.
 */
export const logIn: Copy['logIn'] = {
  hide: 'Nascondi',
  show: 'Mostra',
  title: 'Accedi',
  subtitle: 'Che bello rivederti',
  submit: 'Accedi',
  isNew: 'È la tua prima volta su zorvela?',
  signUp: 'Iscriviti',
  errors: {
    emailInvalid: 'Questa email non è valida',
    incorrectEmailDetails: 'Email e password non corrispondono.',
    passwordTooShort: 'Minimo 8 caratteri',
    passwordTooLong: 'Massimo 99 caratteri',
    incorrectPassword: 'Email e password non corrispondono.',
    submitError: 'Accidenti! Non siamo riusciti a farti accedere. Riprova.',
  },
  forgotPassword: 'Password dimenticata?',
};

/**
 * subtitle1 ends in the preposition "a", so the email address has to follow it directly. Adding a
 * full stop there would cut the sentence in two.
 */
export const verification: Copy['verification'] = {
  title: 'Conferma la tua email',
  title2: 'Ci sei quasi!',
  subtitle1: 'Abbiamo inviato un link di conferma a',
  resendEmail: "Invia di nuovo l'email",
  emailSent: 'Email inviata',
  accountVerified: 'Il tuo account è confermato',
  logIn: 'Accedi',
  continue: 'Continua',
};

/**
 * Keys are Firebase Authentication error codes without their "auth/" prefix, so
 * "auth/wrong-password" has to be looked up as "wrong-password". They are identifiers and must not
 * be translated. The quotes are required because of the hyphens. unknown-error can serve as the
 * general text for a code that has no entry.
 */
export const firebaseAuth: Copy['firebaseAuth'] = {
  errors: {
    'unknown-error': 'Qualcosa è andato storto',
    'wrong-password': 'La password non è corretta',
    'too-many-requests': "Dopo troppi tentativi falliti, l'accesso a questo account è temporaneamente bloccato. Riprova più tardi.",
    'email-already-in-use': 'Questa email è già in uso',
    'invalid-custom-token': 'Il formato del token personalizzato non è corretto',
    'invalid-email': 'Email non valida',
    'user-mismatch': "Le credenziali non corrispondono all'account con cui hai fatto l'accesso.",
    'requires-recent-login': 'Per la tua sicurezza, accedi di nuovo e poi riprova',
    'account-exists-with-different-credential': 'Esiste già un account con questa email, ma con un altro metodo di accesso. Accedi con quello che hai usato per iscriverti.',
    'user-disabled': 'Questo account è stato disattivato da un amministratore.',
    'user-token-expired': 'La tua sessione è scaduta. Accedi di nuovo.',
    'user-not-found': 'Non troviamo nessun account con questi dati. Forse è stato eliminato.',
    'invalid-user-token': 'La tua sessione non è più valida. Accedi di nuovo.',
    'weak-password': 'Questa password non è valida.',
    'operation-not-allowed': 'Questa operazione non è consentita. Il servizio va attivato nella console.',
    'network-request-failed': "C'è un problema di connessione. Riprova.",
    'internal-error': 'Abbiamo avuto un problema interno. Riprova.',
    'invalid-phone-number': 'Scrivi il numero di telefono nel formato E.164: [+][prefisso del Paese][numero con prefisso locale]',
  },
};
