import { http } from '@/api/http';
import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession, type Session } from '@/api/session/session';
import { config } from '@/app/config';
import { signIn } from '@/platform/signIn';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

import { memberToken, renewSession } from '../session/memberSession';
import { fetchToken } from './emailLogIn';

interface Passwords {
  password: string;
  newPassword: string;
}

type PasswordOutcome = 'changed' | 'incorrect' | 'failed';

interface LostChange extends Passwords {
  session: Session;
  /** What the password is if the change was not made: that may have been typed in an earlier, equally lost one. */
  current: string;
}

/** A change of which nobody knows whether it was made. Passwords stay in the memory. */
let lost: LostChange | undefined;

/** Whether this is the member's password now; nothing when nobody can say. No record tells it. */
async function isPassword(email: string, password: string): Promise<boolean | undefined> {
  const [error] = await fetchToken({ email, password });
  return error === 'submitError' ? undefined : error === null;
}

async function requestChange(email: string, { password, newPassword }: Passwords): Promise<PasswordOutcome> {
  const session = currentSession();
  let current = password;
  if (lost?.session === session && lost.password === password) {
    const isMade = await isPassword(email, lost.newPassword);
    if (isMade === undefined) return 'failed';
    current = isMade ? lost.newPassword : lost.current;
    lost = undefined;
  }
  if (current === newPassword && current !== password) return 'changed';
  try {
    const body = { password: current, newPassword };
    const { data } = await http.put(`${config.api.users}update/password`, body, { bearer: await memberToken() });
    return data?.success === true ? 'changed' : 'incorrect';
  } catch {
    const isMade = await isPassword(email, newPassword);
    if (isMade === undefined) lost = { session, password, current, newPassword };
    return isMade ? 'changed' : 'failed';
  }
}

const planRetry = makeRetryPlan();

/** The sign-in service may end all log-ins that were made with the old password. */
const logInAgain =
  (email: string, password: string, pause = 5000): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession();
    try {
      await signIn.ready();
      // Who has logged in at the API itself has none there.
      if (!signIn.currentUser()) return;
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
    const change = async () => {
      const outcome = await requestChange(email, passwords);
      if (outcome === 'changed') await dispatch(logInAgain(email, passwords.newPassword));
      return outcome;
    };
    return currentSession().decide(change());
  };
