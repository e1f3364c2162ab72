/*
 * Holds the Spanish text for logging in, changing or recovering a password, verifying an email
 * address and explaining authentication failures. Most tables pair the labels of one form with a
 * nested errors object, whose keys name the failure to be shown. The firebaseAuth table differs:
 * its keys are error codes from the authentication service, so they act as lookup values and
 * cannot be renamed to taste.
 */
import type { Copy } from '../../copy';

/**
 * The show and hide labels are plural because the form has three password fields. Both length
 * errors quote a minimum of 8 characters, so a 7-character entry is the longest they describe as
 * too short. sentForgotPasswordEmail needs the address passed as email, since the slot sits in the
 * middle of the sentence.
 */
export const changePassword: Copy['changePassword'] = {
  title: 'Contraseña',
  currentPasswordLabel: 'Contraseña actual',
  newPasswordLabel: 'Nueva contraseña',
  confirmNewPasswordLabel: 'Repite la nueva contraseña',
  hideAllPasswords: 'Ocultar las contraseñas',
  showAllPasswords: 'Mostrar las contraseñas',
  submit: 'Cambiar',
  errors: {
    currentPasswordTooShort: 'Tu contraseña actual es demasiado corta (mínimo 8 caracteres)',
    incorrectPassword: 'Tu contraseña actual no es correcta',
    newPasswordsDoNotMatch: 'Las nuevas contraseñas no coinciden',
    newPasswordTooShort: 'Tu nueva contraseña es demasiado corta (mínimo 8 caracteres)',
    submit: 'No pudimos cambiar tu contraseña. Inténtalo de nuevo',
  },
  forgotPassword: '¿Olvidaste tu contraseña?',
  sentForgotPasswordEmail: 'Te enviamos un correo a {{email}} con un enlace para restablecer tu contraseña',
};

export const forgotPassword: Copy['forgotPassword'] = {
  title: '¿Olvidaste tu contraseña?',
  subtitle: 'Te enviaremos un enlace para restablecerla',
  errors: {
    email: 'Escribe un correo electrónico válido',
    submit: '¡Uy! No pudimos enviarte el enlace. Inténtalo de nuevo',
  },
  success: '¡Te enviamos un correo con los siguientes pasos!',
};

/**
 * incorrectEmailDetails and incorrectPassword carry the same sentence on purpose of meaning: it
 * says the pair does not match without telling which half was wrong. Keep the two in step when
 * rewording. The length messages put the accepted range at 8 to 99 characters.
 */
export const logIn: Copy['logIn'] = {
  hide: 'Ocultar',
  show: 'Mostrar',
  title: 'Iniciar sesión',
  subtitle: 'Qué alegría verte de nuevo',
  submit: 'Iniciar sesión',
  isNew: '¿Es tu primera vez en zorvela?',
  signUp: 'Regístrate',
  errors: {
    emailInvalid: 'Este correo electrónico no es válido',
    incorrectEmailDetails: 'El correo electrónico y la contraseña no coinciden.',
    passwordTooShort: 'Mínimo 8 caracteres',
    passwordTooLong: 'Máximo 99 caracteres',
    incorrectPassword: 'El correo electrónico y la contraseña no coinciden.',
    submitError: '¡Uy! No pudimos iniciar tu sesión. Inténtalo de nuevo.',
  },
  forgotPassword: '¿Olvidaste tu contraseña?',
};

/**
 * subtitle1 ends in the preposition "a", so the email address has to follow it; unlike
 * sentForgotPasswordEmail, it has no slot for one.
 */
export const verification: Copy['verification'] = {
  title: 'Verifica tu correo electrónico',
  title2: '¡Ya casi está!',
  subtitle1: 'Enviamos un enlace de verificación a',
  resendEmail: 'Reenviar correo',
  emailSent: 'Correo enviado',
  accountVerified: 'Tu cuenta está verificada',
  logIn: 'Iniciar sesión',
  continue: 'Continuar',
};

/**
 * Keys are Firebase Auth codes without their "auth/" prefix: "auth/wrong-password" is found here
 * as "wrong-password", and looking up the full code gives undefined. The hyphens are why the keys
 * are quoted. A code with no entry also gives undefined, so a caller needs a fallback such as
 * unknown-error. The square brackets in the phone message are part of the displayed format, not
 * slots to fill.
 */
export const firebaseAuth: Copy['firebaseAuth'] = {
  errors: {
    'unknown-error': 'Se produjo un error desconocido',
    'wrong-password': 'La contraseña no es correcta',
    'too-many-requests': 'Bloqueamos temporalmente el acceso a esta cuenta por demasiados intentos fallidos. Vuelve a intentarlo más tarde.',
    'email-already-in-use': 'Este correo electrónico ya está en uso',
    'invalid-custom-token': 'El formato del token personalizado no es correcto',
    'invalid-email': 'Este correo electrónico no es válido',
    'user-mismatch': 'Estos datos no corresponden a la cuenta con la que iniciaste sesión.',
    'requires-recent-login': 'Por seguridad, necesitamos que vuelvas a iniciar sesión antes de continuar',
    'account-exists-with-different-credential': 'Ya existe una cuenta con este correo electrónico, pero con otra forma de acceso. Inicia sesión con la que usaste al registrarte.',
    'user-disabled': 'Esta cuenta está desactivada.',
    'user-token-expired': 'Tu sesión caducó. Vuelve a iniciar sesión.',
    'user-not-found': 'No encontramos ninguna cuenta con estos datos. Puede que se haya eliminado.',
    'invalid-user-token': 'Tu sesión ya no es válida. Vuelve a iniciar sesión.',
    'weak-password': 'Esta contraseña no es válida.',
    'operation-not-allowed': 'Esta operación no está permitida. Hay que activar este servicio en la consola.',
    'network-request-failed': 'Hubo un error de red. Inténtalo de nuevo.',
    'internal-error': 'Hubo un error interno. Inténtalo de nuevo.',
    'invalid-phone-number': 'Escribe el número de teléfono en formato internacional: [+][prefijo del país][número con prefijo de zona]',
  },
};
