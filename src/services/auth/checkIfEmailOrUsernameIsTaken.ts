import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';

interface Question {
  type: string;
  email?: string;
  username?: string;
}

/** Twice whether it is taken, or first what went wrong. */
type Availability = [isTakenOrError: unknown, isTaken?: boolean];

export async function checkIfEmailOrUsernameIsTaken({ type, email, username }: Question): Promise<Availability> {
  const value = type === 'email' ? email : username;
  if (!type || !value) return ['missing fields', false];
  try {
    const { data } = await http.get(`${config.api.auth.check}${pathSegment(type)}/${pathSegment(value)}`);
    return data?.error ? [data.error] : [Boolean(data), Boolean(data)];
  } catch (error) {
    return [error];
  }
}
