import type { AppThunk, RootState } from '@/state/types';

import { mediaActions, selectPostByEntityType } from '../media/mediaDraft';
import { type DraftName, draftNameOf, type OutgoingPost } from './outgoingPost';

/*
 * There is one draft for each kind of post, and a member may begin the next post in it while the last one is still
 * being sent. So a post is sent as a run, with its own copy of the draft. It only touches the draft while that still
 * holds the same post (`isInDraft`).
 */

/** A post that is being sent. */
export interface Run {
  /** The member who sends it. */
  owner: string;
  /** The key of the post in `unsent`. */
  key: string;
  draftName: DraftName;
}

export const selectDraft = (state: RootState, draftName: DraftName): OutgoingPost =>
  selectPostByEntityType(draftName)(state) as OutgoingPost;

/** The key of a post in `unsent`: made of its id for an edit, and of the number of its first draft for a new post. */
export const keyOf = (draftName: DraftName, { key, _id, draftId }: OutgoingPost): string =>
  key ?? `${draftName} ${_id ?? draftId}`;

export function runOf(owner: string, post: OutgoingPost): Run {
  const draftName = draftNameOf(post);
  return { owner, draftName, key: keyOf(draftName, post) };
}

/** Whether the draft in which the post was written still holds it. */
export const isInDraft = (state: RootState, { draftName, key }: Pick<Run, 'draftName' | 'key'>): boolean =>
  keyOf(draftName, selectDraft(state, draftName)) === key;

export const repostKey = (postId: string): string => `repost ${postId}`;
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
 * an edited review. `errors` is set again because every change clears it.
 */
export const write =
  (draftName: DraftName) =>
  (id: number | string | undefined, input: Partial<OutgoingPost>): AppThunk =>
  (dispatch, getState) => {
    const { _id, draftId = _id, errors } = selectDraft(getState(), draftName);
    if (draftId === id) dispatch(setFields(draftName, { ...input, errors }));
  };

/**
 * Unlocks the form of a post that could not be sent, and shows there what its member wrote, with the error messages.
 */
export const unlockForm =
  (run: Run, post: OutgoingPost, errors: Record<string, string>): AppThunk =>
  (dispatch, getState) => {
    if (!isInDraft(getState(), run)) return;
    const { text, annotatedText, taggedEntities, sales, touched } = post;
    const fields = Object.entries({ text, annotatedText, taggedEntities, sales, touched });
    const input = Object.fromEntries(fields.filter(([, value]) => value !== undefined));
    dispatch(setFields(run.draftName, { ...input, loading: false, errors }));
  };
