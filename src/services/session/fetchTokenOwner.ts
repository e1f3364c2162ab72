import { http } from '@/api/http';
import { config } from '@/app/config';

interface TokenOwner {
  _id: string;
  username: string;
}

/** The member for whom the server takes a token. Rejects when there is none. */
export async function fetchTokenOwner(token: string, signal?: AbortSignal): Promise<TokenOwner> {
  const { data } = await http.get(`${config.api.users}login-info`, { bearer: token, signal });
  if (!data?._id || !data.username) throw new Error('The token belongs to nobody');
  return data;
}
