import type { AppThunk, RootState } from '@/state/types';

import { mediaActions, selectPostByEntityType } from '../media/mediaDraft';
import { type DraftName, draftNameOf, type OutgoingPost } from './outgoingPost';
import { unsent } from './unsent';

/** One post on its way, with a copy of its own: its member may have begun the next one in the same form. */
export interface Run {
  /** The member who sends it. */
  owner: string;
  /** Under which it is remembered. */
  key: string;
  draftName: DraftName;
}

export const selectDraft = (state: RootState, draftName: DraftName): OutgoingPost =>
  selectPostByEntityType(draftName)(state) as OutgoingPost;

/** An edited post is always the same thing, a new one is as old as its draft. */
export const keyOf = (draftName: DraftName, { _id, draftId }: OutgoingPost): string => `${draftName} ${_id ?? draftId}`;

/** Whether the draft of its form is still the one that was sent. */
export const ownsDraft = (state: RootState, { draftName, key }: Run): boolean =>
  keyOf(draftName, selectDraft(state, draftName)) === key;

export const repostKey = (shown: string): string => `repost ${shown}`;
export const isRepost = (key: string): boolean => key.startsWith('repost ');

/** A draft that nobody is sending and no form shows, without the files that were on their way for others. */
export const atRest = { uploadingImages: {}, loading: false, uploading: false, errors: {}, form: undefined };

/** Remembers a post, so that whatever happens to it the member has it back. */
export const remember =
  (owner: string, post: OutgoingPost, countryName?: string): AppThunk<Run> =>
  (_, getState) => {
    const draftName = draftNameOf(post);
    const draft = selectDraft(getState(), draftName);
    const key = keyOf(draftName, draft);
    const former = { removed: undefined, isUnfinished: undefined, isDiscarded: undefined };
    unsent.change(owner, key, { draftName, draft: { ...draft, ...post, ...atRest }, countryName, ...former });
    return { owner, key, draftName };
  };

/** Gives a form back with all that its member wrote, and says there what has gone wrong. */
export const giveBack =
  (run: Run, post: OutgoingPost, errors: Record<string, string>): AppThunk =>
  (dispatch) => {
    for (const field of ['text', 'annotatedText', 'taggedEntities', 'sales'] as const) {
      if (post[field] !== undefined) dispatch(setField(run, field, post[field]));
    }
    dispatch(setField(run, 'loading', false));
    dispatch(setField(run, 'errors', errors));
  };

/** Changes a field of the draft that was sent, if it is still there. */
export const setField =
  (run: Run, category: string, value: unknown): AppThunk =>
  (dispatch, getState) => {
    if (ownsDraft(getState(), run)) dispatch(mediaActions(run.draftName).setField(category, value));
  };
