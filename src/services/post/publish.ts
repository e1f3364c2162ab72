import { isRefused, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { isSame } from '@/app/utils/changedFields';
import type { ReviewRecord } from '@/state/records/review';

import { client } from '../reviews/client';
import type { EditBody, NewPostBody } from './bodies';
import type { Run } from './draft';
import { unsent, type UnsentPost } from './unsent';

type Asked = NonNullable<UnsentPost['asked']>;

/** The clocks of phones and servers differ by a little. */
const TOLERANCE_MS = 60_000;

const subjects = ['restaurant', 'dish', 'brand', 'product', 'review'] as const;

/** Nobody has given it its photos yet, so it has none. */
const isWhatWasAsked = (post: ReviewRecord, body: NewPostBody): boolean =>
  !post.images?.length &&
  (post.text ?? '').trim() === (body.text ?? '') &&
  post.sales?.title === body.sales?.title &&
  subjects.every((subject) => post[subject]?._id === body[subject]);

/** Looks among the member's newest posts for the one whose request got no answer. */
export async function findPosted(owner: string, { body, at }: Asked): Promise<string | undefined> {
  const newest = { sort: 'createdAt', ascending: false, skip: 0, limit: 9, lean: true };
  const query = toQuery({ types: body.type, user: owner, ...newest, ...client });
  const { data, headers } = await http.get<ReviewRecord[]>(`${config.api.reviews}query/${query}`);
  if (!Array.isArray(data)) throw new Error('The answer is no list');
  const phoneIsAhead = Date.now() - (Date.parse(String(headers.date)) || Date.now());
  const since = at - phoneIsAhead - TOLERANCE_MS;
  return data.find((post) => Date.parse(post.createdAt ?? '') >= since && isWhatWasAsked(post, body))?._id;
}

export async function readPosted(id: string): Promise<ReviewRecord> {
  const { data } = await http.get<ReviewRecord>(`${config.api.reviews}${pathSegment(id)}?${toQuery(client)}`);
  if (!data?.type) throw new Error('The answer holds no post');
  return data;
}

export async function putEdit(id: string, body: EditBody): Promise<void> {
  const { data } = await http.put<{ success?: boolean }>(`${config.api.reviews}${pathSegment(id)}`, body);
  if (data?.success !== true) throw new Refusal('The server did not take the changes');
}

export const deletePosted = (id: string): Promise<unknown> =>
  http.put(`${config.api.reviews}${pathSegment(id)}/delete`);

/** The place and the app can change between two tries of the same post. */
const whatIsAsked = ({ latitude, longitude, appVersion, ...post }: NewPostBody) => post;

/** What an earlier try has left on the server, as long as it is what the member wants now. */
async function takeOver({ owner, key }: Run, body: NewPostBody): Promise<string | undefined> {
  const asked = unsent.get(owner, key)?.asked;
  const left = asked && (await findPosted(owner, asked));
  if (!left || isSame(whatIsAsked(asked.body), whatIsAsked(body))) return left;
  await deletePosted(left);
  return undefined;
}

async function send(body: NewPostBody): Promise<string> {
  const { data } = await http.post<{ success?: boolean; _id?: string }>(config.api.reviews, body);
  if (data?.success !== true || !data._id) throw new Refusal('The server did not take the post');
  return data._id;
}

/**
 * Brings a post to the server, once, and answers its id. A request that gets no answer may have been heard: the server
 * is asked at once, and again before the next try.
 */
export async function publish(run: Run, body: NewPostBody): Promise<string> {
  const { owner, key } = run;
  const left = await takeOver(run, body);
  if (left) return left;
  const asked = { body, at: Date.now() };
  unsent.change(owner, key, { asked });
  try {
    return await send(body);
  } catch (error) {
    if (isRefused(error)) {
      unsent.change(owner, key, { asked: undefined });
      throw error;
    }
    const posted = await findPosted(owner, asked).catch(() => undefined);
    if (posted) return posted;
    throw error;
  }
}
