import { patience, Refusal, timeLeft } from '@/api/doubt';
import { isNotFound } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { isSame } from '@/app/utils/changedFields';
import type { ReviewRecord } from '@/state/records/review';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { noteAcceptedChange, withAcceptedChanges } from '../acceptedChanges';
import { change, type Deed, type Done, findOutcome } from '../deed';
import { askForRecord, read } from '../read';
import { clientInfo } from '../reviews/clientInfo';
import { appDetails } from './bodies';
import { type Content, contentOf } from './edits';
import { editedFieldsOf } from './outgoingPost';
import { overallOf } from './rules';

/*
 * Reads and changes posts that are on the server. A change sends all fields, since the server might clear those that
 * are left out. So the post is read again right before, and keeps what somebody else has changed.
 */

const urlOf = (id: string): string => `${config.api.reviews}${pathSegment(id)}`;

export const readPosted = (id: string): Promise<ReviewRecord> =>
  askForRecord(id, async () => {
    const { data } = await http.get<ReviewRecord>(`${urlOf(id)}?${toQuery(clientInfo)}`);
    if (!data?.type) throw new Error('The answer holds no post');
    return data;
  });

export async function isDeleted(id: string): Promise<boolean> {
  try {
    return (await readPosted(id)).status === 'deleted';
  } catch (error) {
    if (isNotFound(error)) return true;
    throw error;
  }
}

/** Updates the cards of a post with what the server has. */
const showPosted =
  (post: ReviewRecord): AppThunk =>
  (dispatch, getState) => {
    const { _id, status } = post;
    const value = { ...editedFieldsOf(post), status };
    if (selectReview(getState(), _id)) dispatch({ type: UPDATED_REVIEWS, _id, value });
  };

/** Reads a post from the server, where other phones may have changed it, and updates its cards. */
export const refreshPost =
  (_id: string): AppThunk<Promise<ReviewRecord>> =>
  async (dispatch) => {
    const [error, post] = await dispatch(
      read({ of: 'reviews', ask: () => readPosted(_id), show: (answer) => dispatch(showPosted(answer)) }),
    );
    if (!post) throw error;
    return post;
  };

/** Refreshes a post before somebody changes or buys it. Without an answer, the post stays as this phone knows it. */
export const tryRefreshPost =
  (_id: string): AppThunk<Promise<ReviewRecord | undefined>> =>
  (dispatch) =>
    dispatch(refreshPost(_id)).catch(() => undefined);

/** Updates the cards of a post with what was just saved. Anything that was read since then is newer, and stays. */
export const showOnCards =
  (_id: string): AppThunk =>
  (dispatch, getState) => {
    const post = withAcceptedChanges(_id, { ...selectReview(getState(), _id), _id } as ReviewRecord | undefined);
    // The member may have deleted the post meanwhile.
    if (post) dispatch(showPosted(post));
  };

/** Whether a post has these changes, whoever has made them. */
export function hasChanges(post: Partial<ReviewRecord> | null | undefined, changes: Content): boolean {
  const now: Content = { ...contentOf(post ?? {}), status: post?.sales?.status };
  return Object.entries(changes).every(([name, value]) => isSame(now[name], value));
}

const changeDeed =
  (id: string): AppThunk<Pick<Deed<Content, ReviewRecord>, 'about' | 'look'>> =>
  (_, getState) => ({
    about: `post ${id}`,
    async look(changes, sentAt) {
      const before = selectReview(getState(), id);
      const now = await readPosted(id);
      // If the post already looked like this before the change, as when only photos were added, the request may still
      // be on its way, and would undo the next change.
      const mayArrive = timeLeft(sentAt + patience.untilOver) > 0;
      const isProof = !mayArrive || !hasChanges(before, changes);
      if (!hasChanges(now, changes) || !isProof) return undefined;
      noteAcceptedChange(id, before, now);
      return now;
    },
  });

/** Makes the whole new content from the post as it is now. */
type Edit = (now: ReviewRecord) => object;

const send =
  (_id: string, edit: Edit): AppThunk<Promise<ReviewRecord>> =>
  async (dispatch) => {
    // The change is sent right after this read: somebody may buy the listing at any time.
    const now = await dispatch(refreshPost(_id)).catch((error: unknown) => {
      throw isNotFound(error) ? error : new Refusal('Nothing was sent', { cause: error });
    });
    const edited = edit(now);
    const { data } = await http.put<{ success?: boolean }>(urlOf(_id), { ...appDetails, type: now.type, ...edited });
    if (data?.success !== true) throw new Refusal('The server did not take the changes');
    const saved = { ...now, ...edited } as ReviewRecord;
    const rated = { ...saved, overall: overallOf(saved) };
    noteAcceptedChange(_id, now, rated);
    return rated;
  };

/** Changes a post, one change after the other, and resolves with the changed post. */
export const changePosted =
  (_id: string, changes: Content, edit: Edit): AppThunk<Promise<Done<Content, ReviewRecord>>> =>
  (dispatch) =>
    dispatch(change({ ...dispatch(changeDeed(_id)), what: changes, send: () => dispatch(send(_id, edit)) }));

/** Finds out whether the last change of a post has arrived, and waits as long as it still can. */
export const findLastChange =
  (id: string): AppThunk<Promise<Done<Content, ReviewRecord> | undefined>> =>
  (dispatch) =>
    dispatch(findOutcome(dispatch(changeDeed(id))));
