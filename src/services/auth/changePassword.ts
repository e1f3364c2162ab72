import { findOut, watchDoubt } from '@/api/doubt';
import { http } from '@/api/http';
import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession, type Session, untilLogOut } from '@/api/session/session';
import { config } from '@/app/config';
import { signIn } from '@/platform/signIn';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

import { memberToken, renewSession } from '../session/memberSession';
import { possiblePasswords, tryPassword } from './emailLogIn';

interface Passwords {
  password: string;
  newPassword: string;
}

type PasswordOutcome = 'changed' | 'incorrect' | 'failed';

interface FailedChange extends Passwords {
  /**
   * The current password as the member typed it. They were told that the change failed, and will type the same again.
   */
  typed: string;
  /** Until when (server time) the change may still be made. */
  until: number;
}

/** Changes that seemed to fail but may have been made. Kept in memory only, until the log-out: they hold passwords. */
const failed = new WeakMap<Session, FailedChange>();

/** Finds out whether such a change was made, and returns the valid password. Rejects without a clear answer. */
async function findValidPassword(email: string, { password, newPassword, until }: FailedChange): Promise<string> {
  const token = await findOut(until, () => tryPassword({ email, password: newPassword }));
  return token ? newPassword : password;
}

async function requestChange(email: string, { password: typed, newPassword }: Passwords): Promise<PasswordOutcome> {
  const session = currentSession();
  const bearer = await memberToken();
  const earlier = failed.get(session);
  const validPassword = earlier && (await findValidPassword(email, earlier));
  // If an earlier change was made after all, the member types a password that is no longer valid.
  const password = validPassword && earlier?.typed === typed ? validPassword : typed;
  const isChangedAlready = password === newPassword && password !== typed;
  if (isChangedAlready) return 'changed';
  const doubtEnds = watchDoubt();
  try {
    const body = { password, newPassword };
    const { data } = await http.put(`${config.api.users}update/password`, body, { bearer });
    return data?.success === true ? 'changed' : 'incorrect';
  } catch (error) {
    const change = { typed, password, newPassword, until: await doubtEnds(error) };
    failed.set(session, change);
    return (await findValidPassword(email, change)) === newPassword ? 'changed' : 'failed';
  }
}

/** Tries an incorrect current password again without its spaces, which older versions of the app have removed. */
async function requestWithAndWithoutSpaces(email: string, passwords: Passwords): Promise<PasswordOutcome> {
  const outcome = await requestChange(email, passwords);
  const [, password] = possiblePasswords(passwords.password);
  return password && outcome === 'incorrect' ? requestChange(email, { ...passwords, password }) : outcome;
}

const planRetry = makeRetryPlan();

/** Logs in at the sign-in service again, which may log out everybody who has used the old password. */
const logInAgain =
  (email: string, password: string, pause = 5000): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession();
    try {
      const user = await signIn.signInWithEmailAndPassword(email, password);
      const token = await user.getIdToken();
      if (!session.isOver) await dispatch(renewSession(token, user));
    } catch (error) {
      if (Object(error).code !== 'auth/network-request-failed') return;
      planRetry(pause, () => void dispatch(logInAgain(email, password, 2 * pause)), session.signal);
    }
  };

/** Replaces the member's password, and keeps them logged in. */
export const changePassword =
  (passwords: Passwords): AppThunk<Promise<PasswordOutcome>> =>
  (dispatch, getState) => {
    const { email = '' } = selectViewer(getState());
    const session = currentSession();
    // Looked up before the change: a request that is refused meanwhile may log the member out at the sign-in service.
    // Members who have logged in at the API have no account there.
    const account = signIn.ready().then(
      () => signIn.currentUser(),
      () => null,
    );
    const change = async (): Promise<PasswordOutcome> => {
      const outcome = await untilLogOut(requestWithAndWithoutSpaces(email, passwords)).catch(() => 'failed' as const);
      if (outcome === 'changed') {
        failed.delete(session);
        const address = (await account)?.email;
        if (address) await dispatch(logInAgain(address, passwords.newPassword));
      }
      return outcome;
    };
    return session.delayLogOut(change());
  };
