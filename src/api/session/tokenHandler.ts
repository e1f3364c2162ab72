import { isAxiosError, type AxiosError, type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';

import { getItem } from '@/app/storage';
import { delay } from '@/app/utils/delay';
import { settings } from '@/platform/settings';

import { isProductAddress } from '../http';
import { expiryOf, isValid } from './expiry';
import { fetchFirebaseToken, isAccountGone } from './firebaseToken';
import { currentSession, type Session } from './session';

/** Whoever changes the session hears from the requests what has become of the member's token. */
interface SessionKeeper {
  /** The sign-in service has given another one. */
  onRenewed(token: string): void;
  /** The member cannot get one that opens anything. Settles when it is decided what becomes of them. */
  onRefused(reason?: unknown): Promise<void>;
}

let keeper: SessionKeeper = { onRenewed() {}, async onRefused() {} };

/** However many requests are refused, the member goes once. */
async function refuseMember(session: Session, reason?: unknown): Promise<void> {
  if (session.isOver) return;
  await (session.refusal ?? session.decide(keeper.onRefused(reason)));
}

/** Asks the sign-in service, which renews by itself what has run out. */
async function askForToken(stored: string, renew = false): Promise<string | null> {
  const session = currentSession();
  try {
    const token = await fetchFirebaseToken(renew);
    if (token && !session.isOver && (renew || expiryOf(token) > expiryOf(stored))) keeper.onRenewed(token);
    return token;
  } catch (error) {
    if (!isAccountGone(error)) throw error;
    await refuseMember(session, error);
    return null;
  }
}

/** Within this time the sign-in service gives the token that it has; a new one it has to fetch. */
const AT_HAND_MS = 20;

async function memberToken(stored: string): Promise<string> {
  const own = askForToken(stored);
  if (!isValid(stored)) return (await own) ?? stored;
  // A slow service, or one out of reach, holds nobody up who has a token.
  return (await Promise.race([own.catch(() => null), delay(AT_HAND_MS)])) ?? stored;
}

/** Chooses the token afresh for every request; other hosts get none of our headers. */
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
  const token = stored && (await memberToken(stored));
  // The member may have gone meanwhile, and what everybody may know is asked for all the same.
  const bearer = token && !session.isOver ? token : settings.loggedOutAccessToken;
  request.headers.set('Authorization', `bearer ${bearer}`);
  return request;
}

/** Answers whether the member has the newest token there is; not while the sign-in service is out of reach. */
async function refreshAuth(): Promise<boolean> {
  const stored = await getItem('token');
  if (!stored) return false;
  return askForToken(stored, true).then(
    () => true,
    () => false,
  );
}

/**
 * A 401 renews the token once for everybody: new requests wait for the renewal, the refused ones
 * are sent once more.
 */
export function installTokenHandler(client: AxiosInstance, sessionKeeper: SessionKeeper): void {
  keeper = sessionKeeper;

  // The client runs the step added last first: the wait comes before the choice of the token.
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
    const isNewest = await session.renewal;
    try {
      return await client.request({ ...config, isResent: true });
    } catch (again) {
      if (!isNewest || !isAxiosError(again) || again.response?.status !== 401) throw again;
      const decision = refuseMember(session);
      if (!config.outlivesSession) throw again;
      await decision;
      if (!session.isOver) throw again;
      // A visitor may have what everybody may know.
      return client.request({ ...config, isResent: true });
    }
  });
}
