import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { i18n } from '@/i18n/i18n';
import { settings } from '@/platform/settings';

/** The server answers 1 for an address or a name that is taken. */
async function isTaken(type: 'email' | 'username', value: string, signal?: AbortSignal): Promise<boolean> {
  const url = `${config.api.auth.check}${type}/${pathSegment(value)}`;
  const { data } = await http.get<unknown>(url, { bearer: settings.loggedOutAccessToken, signal });
  if (isRefusal(data)) throw new Refusal(i18n.t('signUp.errors.connectionError'));
  return data === 1;
}

/** Whether the product itself, and not just the sign-in service, knows a member by this address. */
export const checkIfEmailExistsInMongo = async (
  email: string | null | undefined,
  signal?: AbortSignal,
): Promise<boolean> => Boolean(email) && isTaken('email', email!, signal);

export const isUsernameTaken = (username: string): Promise<boolean> => isTaken('username', username);
