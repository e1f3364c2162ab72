import { isFinal, patience } from '@/api/doubt';
import { isNotFound } from '@/api/errors';
import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { isBeingSent, runInTurn } from '../sending';
import { newPostBody } from './bodies';
import { hasChanges, findChange, refreshPost } from './posted';
import { isRepost } from './draft';
import { wordsOf } from './edits';
import { freeEdit } from './formDraft';
import { isOpen } from './forms';
import { bringPhotos } from './images';
import { isPosted, recordOf, storedImages } from './outgoingPost';
import { findPublished } from './publish';
import { endEdit } from './saveEdit';
import { finishPost } from './sendPost';
import { tellOfPost, tellOfUnwanted } from './tellOfPost';
import { type Stage, unsent, type UnsentPost } from './unsent';

/** What is done about a post without its member, by its stage. Each step rejects without a clear answer. */
const steps: Record<Exclude<Stage, 'written'>, (post: UnsentPost) => AppThunk<Promise<void>>> = {
  /** It may have arrived after all. If not, it is left to its member. */
  sent: (post) => async (dispatch, getState) => {
    const { draft } = post;
    if (isPosted(draft)) {
      await dispatch(findChange(draft._id));
      const now = await dispatch(refreshPost(draft._id));
      if (hasChanges(now, wordsOf(draft))) await dispatch(endEdit(post, draft, now));
      return;
    }
    const found = await dispatch(findPublished(post, newPostBody(getState(), draft)));
    if (found) {
      await dispatch(finishPost(post, draft, found));
      tellOfPost(found.result);
    } else if (isRepost(post.key)) unsent.end(post);
  },

  published: (post) => async (dispatch) => {
    const { draft } = post;
    if (!isPosted(draft)) return;
    const now = await dispatch(refreshPost(draft._id)).catch((error: unknown) => {
      // Reads may not know a new post yet. If it is gone, the request for its photos will fail.
      if (isNotFound(error)) return { ...recordOf(draft), images: storedImages({ images: draft.originalImages }) };
      throw error;
    });
    await dispatch(bringPhotos(post, draft, now));
    tellOfPost(draft._id);
  },

  discarded: (post) => async (dispatch, getState) => {
    const { draft } = post;
    if (isPosted(draft)) {
      const arrived = await dispatch(findChange(draft._id));
      await dispatch(refreshPost(draft._id));
      // If only photos were changed, nothing unwanted can have arrived.
      if (Object.keys(arrived?.what ?? {}).length > 0) tellOfUnwanted(draft._id, 'post.unsent.changesArrived');
    } else {
      const found = await dispatch(findPublished(post, newPostBody(getState(), draft)));
      if (found) tellOfUnwanted(found.result, 'post.unsent.arrived');
    }
    // It may be edited again by now.
    if (unsent.get(post.owner, post.key)?.stage === 'discarded') unsent.end(post);
  },
};

/**
 * Takes a post as far as possible without its member. Resolves with whether nothing is left to do. A post that is open
 * in a form is finished there.
 */
const settle =
  (post: UnsentPost): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { key, stage } = post;
    if (stage === 'written') return true;
    if (isBeingSent(key) || isOpen(getState(), post)) return false;
    try {
      await runInTurn(key, () => dispatch(steps[stage](post)));
      return true;
    } catch (error) {
      // The post may have been deleted meanwhile.
      if (isFinal(error) && stage !== 'sent') unsent.end(post);
      return isFinal(error);
    } finally {
      dispatch(freeEdit(post));
    }
  };

const plan = makeRetryPlan();

export const settleLater = (): AppThunk => (dispatch) =>
  plan(patience.untilOver, () => void dispatch(settlePosts()), currentSession().signal);

/** Finishes what can be finished without the member, and tries again later if something is left. */
export const settlePosts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const posts = unsent.all(selectViewerId(getState()));
  const areSettled = await Promise.all(posts.map((post) => dispatch(settle(post))));
  if (areSettled.includes(false)) dispatch(settleLater());
};
