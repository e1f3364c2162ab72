import { http } from '@/api/http';
import { config } from '@/app/config';

import { fetchToken } from './emailLogIn';

interface Change {
  password: string;
  newPassword: string;
  email?: string;
  /** The last try got no answer, and may have changed the password all the same. */
  isDoubtful: boolean;
}

export type PasswordOutcome = 'changed' | 'incorrect' | 'failed';

export async function changePassword({ password, newPassword, email, isDoubtful }: Change): Promise<PasswordOutcome> {
  const isChanged = async () =>
    Boolean(email) && (await fetchToken({ email: email!, password: newPassword }))[0] === null;
  try {
    const { data } = await http.put(`${config.api.users}update/password`, { password, newPassword });
    if (data?.success === true) return 'changed';
    return isDoubtful && (await isChanged()) ? 'changed' : 'incorrect';
  } catch {
    return (await isChanged()) ? 'changed' : 'failed';
  }
}
