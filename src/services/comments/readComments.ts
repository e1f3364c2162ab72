import { isNotFound } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { CommentRecord } from '@/state/records/review';

import { askForRecord } from '../read';
import { clientInfo } from '../reviews/clientInfo';
import type { CommentTarget } from './unsent';

/** The addresses of the things that have comments, and the queries that read them. */
const addresses = {
  review: { root: config.api.reviews, reading: `?${toQuery(clientInfo)}` },
  article: { root: config.api.articles, reading: `/get?platform=${device.os}` },
} as const;

export const addressOf = ({ type, itemId }: CommentTarget): string => `${addresses[type].root}${pathSegment(itemId)}`;

const readItem = (target: CommentTarget) =>
  askForRecord(
    target.itemId,
    async () => (await http.get(`${addressOf(target)}${addresses[target.type].reading}`)).data,
  );

/** All comments at the server, to see what became of a request without an answer. Rejects without a clear answer. */
export const readComments = async (target: CommentTarget): Promise<CommentRecord[]> =>
  (await readItem(target))?.comments ?? [];

/** Whether the post or article was deleted, so that nobody can comment on it. After an error, only a 404 says so. */
export const isItemDeleted = (target: CommentTarget): Promise<boolean> =>
  readItem(target).then((item) => item?.status === 'deleted', isNotFound);

/** One comment below a post. */
export const readComment = async (reviewID: string, commentID: string): Promise<CommentRecord | undefined> =>
  (await readComments({ type: 'review', itemId: reviewID })).find(({ _id }) => _id === commentID);
