import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';

/** Only the number 1 says that an address or a name is taken. */
async function isTaken(type: 'email' | 'username', value: string): Promise<boolean> {
  const { data } = await http.get<unknown>(`${config.api.auth.check}${type}/${pathSegment(value)}`);
  return data === 1;
}

/** Whether the product itself, and not just the sign-in service, knows a member by this address. */
export const checkIfEmailExistsInMongo = async (email: string | null | undefined): Promise<boolean> =>
  Boolean(email) && isTaken('email', email!);

export const isUsernameTaken = (username: string): Promise<boolean> => isTaken('username', username);
