import { getItem } from './storage';

/** Who is logged in on this phone; a token without a user name is no log-in. */
export async function storedLogIn(): Promise<{ token: string; username: string } | null> {
  const token = await getItem('token');
  const username = await getItem('username');
  return token && username ? { token, username } : null;
}
