import { checkIfEmailOrUsernameIsTaken } from './auth/checkIfEmailOrUsernameIsTaken';
import { emailLogIn, getLogInErrorMessage, logInSuccess } from './auth/emailLogIn';
import { logIn } from './auth/logIn';
import { logOut } from './auth/logOut';
import { signUp } from './auth/signUp';
import { resumeSession } from './session/memberSession';

/** Log-in, sign-up and log-out, as the services index offers them. */
export const auth = {
  emailLogIn,
  getLogInErrorMessage,
  logIn,
  logInSuccess,
  signUp,
  checkIfEmailOrUsernameIsTaken,
  initializeAccessToken: resumeSession,
  logOut,
};
