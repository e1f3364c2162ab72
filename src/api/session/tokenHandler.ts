import type { AxiosError, AxiosInstance, InternalAxiosRequestConfig } from 'axios';

import { getItem } from '@/app/storage';
import { settings } from '@/platform/settings';

import { isProductAddress } from '../http';
import { fetchFirebaseToken } from './firebaseToken';

/** Chooses the token afresh for every request; other hosts get none of our headers. */
export async function setTokenHandler(
  request: InternalAxiosRequestConfig,
): Promise<InternalAxiosRequestConfig> {
  if (!isProductAddress(request.url)) {
    for (const header of ['Authorization', 'App-Version', 'App-Build', 'App-Platform']) {
      request.headers.delete(header);
    }
    return request;
  }
  const stored = await getItem('token');
  const token = (await fetchFirebaseToken()) ?? stored ?? settings.loggedOutAccessToken;
  request.headers.set('Authorization', `bearer ${token}`);
  return request;
}

const refreshAuth =
  (onRenewed: (token: string) => void) =>
  async ({ config }: AxiosError): Promise<void> => {
    try {
      const token = await fetchFirebaseToken();
      if (!token) return;
      onRenewed(token);
      config?.headers.set('Authorization', `bearer ${token}`);
    } catch {
      // The request is repeated all the same: its own token step tells what is wrong.
    }
  };

/**
 * A 401 renews the token once for everybody: new requests wait for the renewal, the refused ones
 * are sent once more.
 */
export function installTokenHandler(client: AxiosInstance, onRenewed: (token: string) => void): void {
  const renew = refreshAuth(onRenewed);
  let renewal: Promise<void> | undefined;

  // The client runs the step added last first: the wait comes before the choice of the token.
  client.interceptors.request.use(setTokenHandler);
  client.interceptors.request.use(async (request) => {
    if (renewal) await renewal;
    return request;
  });
  client.interceptors.response.use(undefined, async (error: AxiosError) => {
    const { config, response } = error;
    if (response?.status !== 401 || !config || config.isResent) throw error;
    renewal ??= renew(error).finally(() => {
      renewal = undefined;
    });
    await renewal;
    return client.request({ ...config, isResent: true });
  });
}
