import { Refusal } from '@/api/doubt';
import { statusOf } from '@/api/errors';
import { http } from '@/api/http';
import { config } from '@/app/config';

export interface TokenOwner {
  _id: string;
  username: string;
}

/** The member to whom a token belongs. Rejects when there is none. */
export async function fetchTokenOwner(token: string, signal?: AbortSignal): Promise<TokenOwner> {
  const { data } = await http.get(`${config.api.users}login-info`, { bearer: token, signal });
  if (!data) throw new Refusal('The token belongs to nobody');
  if (!data._id || !data.username) throw new Error('The server does not say whose the token is');
  return data;
}

/** Whether an error says that a token belongs to no member, and not just that the request has failed. */
export const isNobody = (error: unknown): boolean =>
  error instanceof Refusal || [401, 403, 404].includes(statusOf(error) ?? 0);
