import type { AppThunk, RootState } from '@/state/types';

import { mediaActions, selectPostByEntityType } from '../media/mediaDraft';
import { type DraftName, draftNameOf, type OutgoingPost } from './outgoingPost';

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

/** An edited post is always the same thing. A new one is as old as its first draft, whichever form has it by now. */
export const keyOf = (draftName: DraftName, { key, _id, draftId }: OutgoingPost): string =>
  key ?? `${draftName} ${_id ?? draftId}`;

/** The way of a post that is changed, or comes from a draft of its own. */
export function runOf(owner: string, post: OutgoingPost): Run {
  const draftName = draftNameOf(post);
  return { owner, draftName, key: keyOf(draftName, post) };
}

/** Whether the draft of its form is still the one that was sent. */
export const ownsDraft = (state: RootState, { draftName, key }: Pick<Run, 'draftName' | 'key'>): boolean =>
  keyOf(draftName, selectDraft(state, draftName)) === key;

export const repostKey = (shown: string): string => `repost ${shown}`;
export const isRepost = (key: string): boolean => key.startsWith('repost ');

/** A post that nobody is sending and no form shows, without its number and the files that were on their way for others. */
export const atRest = ({ draftId, ...post }: OutgoingPost): OutgoingPost => ({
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
 * What is typed is in the draft at once, unless that holds another post by now: `id` is the draft's number, or the id of
 * an edited review. Typing takes no message away.
 */
export const write =
  (draftName: DraftName) =>
  (id: number | string | undefined, written: Partial<OutgoingPost>): AppThunk =>
  (dispatch, getState) => {
    const { _id, draftId = _id, errors } = selectDraft(getState(), draftName);
    if (draftId === id) dispatch(setFields(draftName, { ...written, errors }));
  };

/** Gives a form back with all that its member wrote, and says there what has gone wrong. */
export const giveBack =
  (run: Run, post: OutgoingPost, errors: Record<string, string>): AppThunk =>
  (dispatch, getState) => {
    if (!ownsDraft(getState(), run)) return;
    const { text, annotatedText, taggedEntities, sales, touched } = post;
    const written = Object.entries({ text, annotatedText, taggedEntities, sales, touched });
    const known = Object.fromEntries(written.filter(([, value]) => value !== undefined));
    dispatch(setFields(run.draftName, { ...known, loading: false, errors }));
  };
