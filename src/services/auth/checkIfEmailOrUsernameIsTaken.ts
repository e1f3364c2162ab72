import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { settings } from '@/platform/settings';

interface Question {
  type: string;
  email?: string;
  username?: string;
}

/** `[isTaken, isTaken]`, or `[error]` when the check failed: the first value says whether to show an error. */
type Availability = [isTakenOrError: unknown, isTaken?: boolean];

export async function checkIfEmailOrUsernameIsTaken({ type, email, username }: Question): Promise<Availability> {
  const value = type === 'email' ? email : username;
  if (!type || !value) return ['missing fields', false];
  try {
    const url = `${config.api.auth.check}${pathSegment(type)}/${pathSegment(value)}`;
    const { data } = await http.get(url, { bearer: settings.loggedOutAccessToken });
    return data?.error ? [data.error] : [Boolean(data), Boolean(data)];
  } catch (error) {
    return [error];
  }
}
