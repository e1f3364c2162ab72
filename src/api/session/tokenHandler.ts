import { isAxiosError, type AxiosError, type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';

import { getItem } from '@/app/storage';
import { delay } from '@/app/utils/delay';
import { settings } from '@/platform/settings';

import { isProductAddress } from '../http';
import { expiryOf, isValid } from './expiry';
import { fetchFirebaseToken, isAccountGone } from './firebaseToken';
import { currentSession, type Session } from './session';

/** Is told what becomes of the member's token. */
interface SessionKeeper {
  /** The sign-in service has issued a new token. */
  onRenewed(token: string): void;
  /** No token of the member's works any more. Settles once it is decided whether they are logged out. */
  onRefused(reason?: unknown): Promise<void>;
}

let keeper: SessionKeeper = { onRenewed() {}, async onRefused() {} };

/** Has the keeper decide whether to log the member out: only once, however many requests are refused. */
async function considerLogOut(session: Session, reason?: unknown): Promise<void> {
  if (session.isOver) return;
  await (session.logOutDelay ?? session.delayLogOut(keeper.onRefused(reason)));
}

/** Asks the sign-in service, which renews an expired token by itself. */
async function askForToken(stored: string, renew = false): Promise<string | null> {
  const session = currentSession();
  try {
    const token = await fetchFirebaseToken(renew);
    if (token && !session.isOver && (renew || expiryOf(token) > expiryOf(stored))) keeper.onRenewed(token);
    return token;
  } catch (error) {
    if (!isAccountGone(error)) throw error;
    await considerLogOut(session, error);
    return null;
  }
}

/** How long the sign-in service takes at most to return a token that it has. After that, it is fetching a new one. */
const AT_HAND_MS = 20;

async function chooseMemberToken(stored: string): Promise<string> {
  const fetched = askForToken(stored);
  if (!isValid(stored)) return (await fetched) ?? stored;
  // The stored token is still valid: do not wait for a slow or unreachable service.
  return (await Promise.race([fetched.catch(() => null), delay(AT_HAND_MS)])) ?? stored;
}

/** Sets the token of a request, chosen afresh each time. Requests to other hosts get none of our headers. */
export async function setTokenHandler(request: InternalAxiosRequestConfig): Promise<InternalAxiosRequestConfig> {
  if (!isProductAddress(request.url)) {
    for (const header of ['Authorization', 'App-Version', 'App-Build', 'App-Platform']) {
      request.headers.delete(header);
    }
    return request;
  }
  if (request.bearer) return request;
  const session = currentSession();
  const stored = await getItem('token');
  const token = stored && (await chooseMemberToken(stored));
  // The member may have logged out meanwhile. A request that outlives the session is then sent as a visitor's.
  const bearer = token && !session.isOver ? token : settings.loggedOutAccessToken;
  request.headers.set('Authorization', `bearer ${bearer}`);
  return request;
}

/**
 * Asks for a new token. Returns whether the member now has the newest one there is: not if nobody is logged in, or the
 * sign-in service cannot be reached.
 */
async function refreshAuth(): Promise<boolean> {
  const stored = await getItem('token');
  if (!stored) return false;
  return askForToken(stored, true).then(
    () => true,
    () => false,
  );
}

/**
 * Gives every request of a client its token. If requests are refused with a 401, the token is renewed once for all of
 * them. New requests wait for the renewal, and the refused ones are sent once more.
 */
export function installTokenHandler(client: AxiosInstance, sessionKeeper: SessionKeeper): void {
  keeper = sessionKeeper;

  // Axios runs the interceptor that was added last first: waiting for a renewal comes before choosing the token.
  client.interceptors.request.use(setTokenHandler);
  client.interceptors.request.use(async (request) => {
    if (!request.bearer) await currentSession().renewal;
    return request;
  });
  client.interceptors.response.use(undefined, async (error: AxiosError) => {
    const { config, response } = error;
    if (response?.status !== 401 || !config || config.isResent || config.bearer) throw error;
    const session = currentSession();
    session.renewal ??= refreshAuth().finally(() => {
      session.renewal = undefined;
    });
    const hasNewestToken = await session.renewal;
    try {
      return await client.request({ ...config, isResent: true });
    } catch (secondError) {
      const isRefusedAgain = isAxiosError(secondError) && secondError.response?.status === 401;
      if (!hasNewestToken || !isRefusedAgain) throw secondError;
      const decision = considerLogOut(session);
      if (!config.outlivesSession) throw secondError;
      await decision;
      if (!session.isOver) throw secondError;
      // The member has been logged out. The data is public, so a visitor gets it, too.
      return client.request({ ...config, isResent: true });
    }
  });
}
