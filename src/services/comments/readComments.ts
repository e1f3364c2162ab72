import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { CommentRecord } from '@/state/records/review';

import { askForRecord } from '../read';
import { client } from '../reviews/client';
import type { Talk } from './unsent';

/** What can be talked about: its address, and how it is read. */
const places = {
  review: { root: config.api.reviews, reading: `?${toQuery(client)}` },
  article: { root: config.api.articles, reading: `/get?platform=${device.os}` },
} as const;

export const addressOf = ({ type, itemId }: Talk): string => `${places[type].root}${pathSegment(itemId)}`;

/** All that stands there now, to see what became of a request without an answer. Rejects while nobody can say. */
export async function readComments(talk: Talk): Promise<CommentRecord[]> {
  const url = `${addressOf(talk)}${places[talk.type].reading}`;
  const item = await askForRecord(talk.itemId, async () => (await http.get(url)).data);
  return item?.comments ?? [];
}

/** One comment below a post. */
export const readComment = async (reviewID: string, commentID: string): Promise<CommentRecord | undefined> =>
  (await readComments({ type: 'review', itemId: reviewID })).find(({ _id }) => _id === commentID);
