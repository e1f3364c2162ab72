import { getItem } from './storage';

/** The member who is logged in on this phone; null unless both the token and the user name are stored. */
export async function storedSession(): Promise<{ token: string; username: string } | null> {
  const token = await getItem('token');
  const username = await getItem('username');
  return token && username ? { token, username } : null;
}
