import type { Copy } from '../../copy';

export const changePassword: Copy['changePassword'] = {
  title: 'Password',
  currentPasswordLabel: 'Current password',
  newPasswordLabel: 'New password',
  confirmNewPasswordLabel: 'New password, again',
  hideAllPasswords: 'Hide all passwords',
  showAllPasswords: 'Show all passwords',
  submit: 'Change',
  errors: {
    currentPasswordTooShort: 'Your current password has too few characters (minimum 8)',
    incorrectPassword: 'Your current password is incorrect',
    newPasswordsDoNotMatch: 'Your new passwords do not match',
    newPasswordTooShort: 'Your new password has too few characters (minimum 8)',
    submit: 'There was an error updating your password. Please try again',
  },
  forgotPassword: 'Forgot password?',
  sentForgotPasswordEmail: 'An email has been sent to {{email}} with a link to reset your password',
};

export const forgotPassword: Copy['forgotPassword'] = {
  title: 'Forgot your password?',
  subtitle: "We'll send you a link to reset it",
  errors: {
    email: 'Please enter a valid email address',
    submit: 'Oh dear! There was a problem sending your reset link. Please try again',
  },
  success: 'An email containing further instructions is on its way to you!',
};

export const logIn: Copy['logIn'] = {
  hide: 'Hide',
  show: 'Show',
  title: 'Log In',
  subtitle: 'Good to see you again',
  submit: 'Log in',
  isNew: 'New to zorvela?',
  signUp: 'Sign up',
  errors: {
    emailInvalid: 'That email is invalid',
    incorrectEmailDetails: 'The email and password you entered don’t match.',
    passwordTooShort: 'Minimum 8 characters',
    passwordTooLong: 'Maximum 99 characters',
    incorrectPassword: 'The email and password you entered don’t match.',
    submitError: 'Oh dear. There was a problem logging you in. Please try again.',
  },
  forgotPassword: 'Forgot your password?',
};

export const verification: Copy['verification'] = {
  title: 'Verify your email',
  title2: "You're almost there!",
  subtitle1: 'We sent a verification link to',
  resendEmail: 'Resend email',
  emailSent: 'Email sent',
  accountVerified: 'Your account is verified',
  logIn: 'Log in',
  continue: 'Continue',
};

export const firebaseAuth: Copy['firebaseAuth'] = {
  errors: {
    'unknown-error': 'An unknown error occured',
    'wrong-password': 'Password does not match',
    'too-many-requests': 'Access to this account has been temporarily disabled due to many failed login attempts. Try again later.',
    'email-already-in-use': 'Email is already in use',
    'invalid-custom-token': 'The custom token format is incorrect',
    'invalid-email': 'Invalid email',
    'user-mismatch': 'The supplied credentials do not correspond to the previously signed in user.',
    'requires-recent-login': 'This operation is sensitive and requires recent authentication. Log in again before retrying this request',
    'account-exists-with-different-credential': 'An account already exists with the same email address but different sign-in credentials. Sign in using a provider associated with this email address.',
    'user-disabled': 'The user account has been disabled by an administrator.',
    'user-token-expired': "The user's credential is no longer valid. The user must sign in again.",
    'user-not-found': 'There is no user record corresponding to this identifier. The user may have been deleted.',
    'invalid-user-token': "The user's credential is no longer valid. The user must sign in again.",
    'weak-password': 'The given password is invalid.',
    'operation-not-allowed': 'This operation is not allowed. You must enable this service in the console.',
    'network-request-failed': 'A network error has occurred, please try again.',
    'internal-error': 'An internal error has occurred, please try again.',
    'invalid-phone-number': 'Please enter the phone number in a format that can be parsed into E.164 format. [+][country code][subscriber number including area code]',
  },
};
