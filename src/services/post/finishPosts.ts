import { isFinal, patience } from '@/api/doubt';
import { isNotFound } from '@/api/errors';
import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { isBeingSent, runInTurn } from '../sending';
import { newPostBody } from './bodies';
import { hasChanges, findLastChange, refreshPost } from './posted';
import { isRepost } from './draft';
import { changesWithoutPhotos } from './edits';
import { unlockEdit } from './formDraft';
import { isOpen } from './forms';
import { savePhotos } from './images';
import { isOnServer, recordOf, storedImages } from './outgoingPost';
import { findPublished } from './publish';
import { followUpEdit } from './saveEdit';
import { followUpPost } from './sendPost';
import { tellOfPost, tellOfUnwanted } from './tellOfPost';
import { type Stage, unsent, type UnsentPost } from './unsent';

/*
 * A lost connection, a log-out or a closed app can interrupt a post at any step. This file finishes in the background
 * what needs no decision of its member: it finds out whether the post has arrived, and uploads its photos.
 */

/** What the app does by itself for a post at each stage. These functions reject if the server gives no clear answer. */
const steps: Record<Exclude<Stage, 'written'>, (post: UnsentPost) => AppThunk<Promise<void>>> = {
  /** Checks whether the post has arrived after all. If not, it waits for its member. */
  sent: (post) => async (dispatch, getState) => {
    const { draft } = post;
    if (isOnServer(draft)) {
      await dispatch(findLastChange(draft._id));
      const now = await dispatch(refreshPost(draft._id));
      if (hasChanges(now, changesWithoutPhotos(draft))) await dispatch(followUpEdit(post, draft, now));
      return;
    }
    const found = await dispatch(findPublished(post, newPostBody(getState(), draft)));
    if (found) {
      await dispatch(followUpPost(post, draft, found));
      tellOfPost(found.result);
    } else if (isRepost(post.key)) {
      // A repost has no form to which its member could return, so the app gives it up.
      unsent.forget(post);
    }
  },

  published: (post) => async (dispatch) => {
    const { draft } = post;
    if (!isOnServer(draft)) return;
    const now = await dispatch(refreshPost(draft._id)).catch((error: unknown) => {
      // Reads may not know a new post yet. If it was deleted instead, the request for its photos will fail.
      if (isNotFound(error)) return { ...recordOf(draft), images: storedImages({ images: draft.originalImages }) };
      throw error;
    });
    await dispatch(savePhotos(post, draft, now));
    tellOfPost(draft._id);
  },

  discarded: (post) => async (dispatch, getState) => {
    const { draft } = post;
    if (isOnServer(draft)) {
      const arrived = await dispatch(findLastChange(draft._id));
      await dispatch(refreshPost(draft._id));
      // If only photos were changed, nothing unwanted can have arrived.
      if (Object.keys(arrived?.what ?? {}).length > 0) tellOfUnwanted(draft._id, 'post.unsent.changesArrived');
    } else {
      const found = await dispatch(findPublished(post, newPostBody(getState(), draft)));
      if (found) tellOfUnwanted(found.result, 'post.unsent.arrived');
    }
    // Its member may have begun to edit it again.
    if (unsent.get(post.owner, post.key)?.stage === 'discarded') unsent.forget(post);
  },
};

/**
 * Does for a post what can be done without its member. Resolves with false if another try is needed later. A post that
 * is open in a form is finished there.
 */
const finishWithoutMember =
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
      if (isFinal(error) && stage !== 'sent') unsent.forget(post);
      return isFinal(error);
    } finally {
      dispatch(unlockEdit(post));
    }
  };

const planRetry = makeRetryPlan();

export const finishPostsLater = (): AppThunk => (dispatch) =>
  planRetry(patience.untilOver, () => void dispatch(finishPosts()), currentSession().signal);

/** Finishes what can be finished without the member, and tries again later if something is left. */
export const finishPosts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const posts = unsent.all(selectViewerId(getState()));
  const areFinished = await Promise.all(posts.map((post) => dispatch(finishWithoutMember(post))));
  if (areFinished.includes(false)) dispatch(finishPostsLater());
};
