import { Refusal } from '@/api/doubt';
import { isNotFound } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { isSame } from '@/app/utils/changedFields';
import type { ReviewRecord } from '@/state/records/review';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { change, type Deed, settleDeed } from '../deed';
import { read } from '../read';
import { client } from '../reviews/client';
import { editBody } from './bodies';
import { type Content, contentOf } from './edits';
import { editedFieldsOf, type OutgoingPost } from './outgoingPost';
import { overallOf } from './rules';

const urlOf = (id: string): string => `${config.api.reviews}${pathSegment(id)}`;

export async function readPosted(id: string): Promise<ReviewRecord> {
  const { data } = await http.get<ReviewRecord>(`${urlOf(id)}?${toQuery(client)}`);
  if (!data?.type) throw new Error('The answer holds no post');
  return data;
}

/** The cards of a post show from now on what the server has of it. */
export const showPosted =
  (post: ReviewRecord): AppThunk =>
  (dispatch, getState) => {
    const { _id, status } = post;
    const value = { ...editedFieldsOf(post), status };
    if (selectReview(getState(), _id)) dispatch({ type: UPDATED_REVIEWS, _id, value });
  };

/** The post as it is on the server, where other phones change it, too. */
export const showAnew =
  (_id: string): AppThunk<Promise<ReviewRecord>> =>
  async (dispatch) => {
    const [error, post] = await dispatch(
      read({ of: 'reviews', ask: () => readPosted(_id), show: (answer) => dispatch(showPosted(answer)) }),
    );
    if (!post) throw error;
    return post;
  };

/** For whoever is about to change or buy something. Without an answer all stays as it is known here. */
export const readAnew =
  (_id: string): AppThunk<Promise<ReviewRecord | undefined>> =>
  (dispatch) =>
    dispatch(showAnew(_id)).catch(() => undefined);

/** Whether a post has these changes, whoever has made them. */
export function hasChanges(post: ReviewRecord, changes: Content): boolean {
  const now: Content = { ...contentOf(post), status: post.sales?.status };
  return Object.entries(changes).every(([name, value]) => isSame(now[name], value));
}

const changeOf = (id: string): Pick<Deed<Content, ReviewRecord>, 'about' | 'look'> => ({
  about: `post ${id}`,
  async look(changes) {
    const now = await readPosted(id);
    return hasChanges(now, changes) ? now : undefined;
  },
});

async function send(id: string, edit: (now: ReviewRecord) => OutgoingPost): Promise<ReviewRecord> {
  // Nothing is waited for after that: somebody may buy a listing meanwhile.
  const now = await readPosted(id).catch((error: unknown) => {
    throw isNotFound(error) ? error : new Refusal('Nothing was sent', { cause: error });
  });
  const body = editBody(edit(now), now);
  const { data } = await http.put<{ success?: boolean }>(urlOf(id), body);
  if (data?.success !== true) throw new Refusal('The server did not take the changes');
  const saved = { ...now, ...body } as ReviewRecord;
  return { ...saved, overall: overallOf(saved) };
}

/**
 * Changes a post, one change after the other, and answers it as it is then. `edit` lays them over the post as it is on the
 * server at that moment.
 */
export const changePosted = (id: string, changes: Content, edit: (now: ReviewRecord) => OutgoingPost) =>
  change({ ...changeOf(id), what: changes, send: () => send(id, edit) });

/** Waits until the last change of a post has arrived, or cannot any more. */
export const settleChange = (id: string) => settleDeed(changeOf(id));
