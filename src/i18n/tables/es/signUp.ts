/*
 * Provides the Spanish text for creating an account, from the introduction and the invitation code
 * to field validation and the prompts shown to people who are not logged in. Two sign-up forms are
 * covered: signUp keeps one flat errors object, while simpleSignUp groups its messages first by
 * field and then by the rule that failed. Limits appear as literal numbers in the sentences, so
 * they must be kept equal to the checks that select these messages.
 */
import type { Copy } from '../../copy';

/**
 * The placeholder makes clear that the code can be left blank.
 */
export const referral: Copy['referral'] = {
  referralCode: 'Código de invitación',
  referralCodePlaceholder: 'Escribe un código si tienes uno',
};

export const signUp: Copy['signUp'] = {
  hide: 'Ocultar',
  show: 'Mostrar',
  title: 'Registrarse',
  subtitle: 'Únete a la comunidad',
  submit: 'Registrarse',
  hasAccount: '¿Ya tienes una cuenta?',
  logIn: 'Inicia sesión',
  loginAttempt: '¿Quieres iniciar sesión?',
  acknowledgement: 'Al registrarte, confirmas que leíste y aceptas nuestro',
  agreement: 'Acuerdo de usuario',
  errors: {
    emailEndsWithCon: '¿Quisiste escribir .com?',
    emailInvalid: 'Este correo electrónico no es válido',
    emailTaken: 'Este correo electrónico ya está en uso',
    passwordTooShort: 'Mínimo 8 caracteres',
    passwordTooLong: 'Máximo 99 caracteres',
    submitError: '¡Uy! No pudimos crear tu cuenta. Inténtalo de nuevo.',
    usernameTooShort: 'Elige un nombre de usuario',
    usernameInvalid: 'Solo letras minúsculas y números, hasta 20',
    usernameTaken: 'Este nombre de usuario ya está en uso',
    connectionError: 'Hubo un error de conexión. Inténtalo de nuevo.',
  },
  passwordPlaceholder: 'Mínimo 8 caracteres',
  usernamePlaceholder: 'Solo letras y números, hasta 20',
  intro: {
    headline: 'Encuentra comida, belleza y moda sostenibles, estés donde estés',
    continueButton: 'Empezar',
    subtitle: {
      sheep: 'Cuando usas zorvela para comer y comprar, ayudas a nuestras organizaciones colaboradoras a dar una vida feliz a animales de granja rescatados, como la oveja Trébol.',
      trees: 'Cuando usas zorvela para comer y comprar, ayudas a nuestras organizaciones colaboradoras a recuperar ecosistemas y conservar la biodiversidad.',
      turtle: 'Cuando usas zorvela para comer y comprar, ayudas a nuestras organizaciones colaboradoras a rescatar del tráfico ilegal a animales como la tortuga Piedrita.',
    },
  },
};

/**
 * The activity section has two body texts: one invites the reader to receive notifications, the
 * other says what will appear once they are permitted. Each of the remaining sections has one.
 */
export const notLoggedInSection: Copy['notLoggedInSection'] = {
  profileBodyText: 'Mira tus reseñas y tu impacto en tu perfil',
  signUpButtonText: 'Regístrate o inicia sesión',
  postReviewBodyText: 'Escribe una reseña útil o publica algo que inspire.',
  activityNoPermissionBodyText: 'Recibe notificaciones sobre tu actividad',
  activityPermissionBodyText: 'Aquí verás notificaciones sobre tu actividad, tus reseñas y las novedades de la comunidad',
  activityButtonText: 'Activar notificaciones',
  yourFeedBodyText: 'Descubre publicaciones y reseñas de la gente a la que sigues',
  impactBodyText: 'Apoya una causa que te importa con solo compartir tu opinión',
};

/**
 * A validation message is reached by field and then rule: a 21-character username leads to
 * validation.username.max, and a 7-character password to validation.password.min. referralCode has
 * no required or min entry because the field is optional, as its placeholder says. validationAuth
 * keeps the "auth/" prefix in its keys, unlike firebaseAuth in the sign-in texts, so the same code
 * needs a different lookup form in each. The logIn header ends in a comma to lead into a name, and
 * terms runs straight on into terms2.
 */
export const simpleSignUp: Copy['simpleSignUp'] = {
  logIn: {
    header: 'Qué alegría verte de nuevo,',
  },
  validation: {
    username: {
      required: 'Escribe un nombre de usuario',
      matches: 'Usa solo números, letras y guiones',
      min: 'El nombre de usuario debe tener al menos 1 carácter',
      max: 'El nombre de usuario no puede tener más de 20 caracteres',
      exists: 'Este nombre de usuario ya está en uso',
    },
    email: {
      required: 'Escribe tu correo electrónico',
      email: 'Este correo electrónico no es válido',
    },
    password: {
      required: 'Escribe una contraseña',
      min: 'La contraseña debe tener al menos 8 caracteres',
      matches: 'La contraseña debe incluir al menos un símbolo, un número, una minúscula y una mayúscula',
      max: 'La contraseña debe tener menos de 99 caracteres',
    },
    referralCode: {
      matches: 'Usa solo números, letras y guiones',
      max: 'El código de invitación no puede tener más de 20 caracteres',
    },
  },
  validationAuth: {
    password: {
      'unknown-error': 'Se produjo un error',
      'auth/wrong-password': 'La contraseña no es correcta',
      'auth/too-many-requests': 'Bloqueamos temporalmente el acceso a esta cuenta por demasiados intentos fallidos. Vuelve a intentarlo más tarde.',
    },
  },
  button: {
    back: 'Atrás',
    login: 'Iniciar sesión',
    continueEmail: 'Continuar con tu correo',
    continuePlatform: 'Continuar con {{source}}',
    forgotPassword: '¿Olvidaste tu contraseña?',
    watchAgain: 'Ver de nuevo',
    submit: 'Registrarse',
    submitLoading: 'Un momento...',
    forgotPasswordSent: 'Te enviamos un correo para restablecer tu contraseña.\n¡Revisa tu bandeja de entrada!',
  },
  labels: {
    terms: 'Al usar zorvela, aceptas sus',
    terms2: 'Condiciones de uso',
    divider: 'O',
  },
  textInput: {
    username: {
      label: 'Nombre de usuario',
      placeholder: 'Nombre de usuario',
    },
    email: {
      label: 'Correo electrónico',
      placeholder: 'Tu correo electrónico',
    },
    password: {
      label: 'Contraseña',
      placeholder: 'Contraseña',
    },
    referralCode: {
      label: 'Código de invitación',
      placeholder: 'Código de invitación (opcional)',
    },
  },
  title: 'Queremos\nconocerte',
  detailsTitle: 'Cuéntanos un poco sobre ti',
};
