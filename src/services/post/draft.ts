import type { AppThunk, RootState } from '@/state/types';

import { mediaActions, selectPostByEntityType } from '../media/mediaDraft';
import { type DraftName, draftNameOf, type OutgoingPost } from './outgoingPost';

/** One post on its way, with a copy of its own: its member may have begun the next one in the same form. */
export interface Run {
  /** The member who sends it. */
  owner: string;
  /** Its key in `unsent`. */
  key: string;
  draftName: DraftName;
}

export const selectDraft = (state: RootState, draftName: DraftName): OutgoingPost =>
  selectPostByEntityType(draftName)(state) as OutgoingPost;

/** An edited post is known by its id, and a new one by the number of its first draft, whichever form holds it now. */
export const keyOf = (draftName: DraftName, { key, _id, draftId }: OutgoingPost): string =>
  key ?? `${draftName} ${_id ?? draftId}`;

/** The run of a post, for the draft in which posts of its kind are written. */
export function runOf(owner: string, post: OutgoingPost): Run {
  const draftName = draftNameOf(post);
  return { owner, draftName, key: keyOf(draftName, post) };
}

/** Whether the form's draft still holds the post of this run. */
export const ownsDraft = (state: RootState, { draftName, key }: Pick<Run, 'draftName' | 'key'>): boolean =>
  keyOf(draftName, selectDraft(state, draftName)) === key;

export const repostKey = (shown: string): string => `repost ${shown}`;
export const isRepost = (key: string): boolean => key.startsWith('repost ');

/** A post as it is stored: without the number of its draft, running uploads and the state of its form. */
export const asStored = ({ draftId, ...post }: OutgoingPost): OutgoingPost => ({
  ...post,
  ...{ uploadingImages: {}, loading: false, uploading: false, errors: {}, form: undefined },
});

export const setFields =
  (draftName: DraftName, fields: Partial<OutgoingPost>): AppThunk =>
  (dispatch) => {
    const { setField } = mediaActions(draftName);
    for (const [category, value] of Object.entries(fields)) dispatch(setField(category, value));
  };

/**
 * Puts what was typed into the draft, unless that holds another post by now. `id` is the draft's number, or the id of
 * an edited review. Error messages stay.
 */
export const write =
  (draftName: DraftName) =>
  (id: number | string | undefined, written: Partial<OutgoingPost>): AppThunk =>
  (dispatch, getState) => {
    const { _id, draftId = _id, errors } = selectDraft(getState(), draftName);
    if (draftId === id) dispatch(setFields(draftName, { ...written, errors }));
  };

/** Unlocks a form after a failure, with all that its member wrote and the error messages. */
export const giveBack =
  (run: Run, post: OutgoingPost, errors: Record<string, string>): AppThunk =>
  (dispatch, getState) => {
    if (!ownsDraft(getState(), run)) return;
    const { text, annotatedText, taggedEntities, sales, touched } = post;
    const written = Object.entries({ text, annotatedText, taggedEntities, sales, touched });
    const known = Object.fromEntries(written.filter(([, value]) => value !== undefined));
    dispatch(setFields(run.draftName, { ...known, loading: false, errors }));
  };
