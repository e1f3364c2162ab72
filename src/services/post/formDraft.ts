import { isMember } from '@/state/isMember';
import { isPending } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { mediaActions } from '../media/mediaDraft';
import { sendToDraft } from '../media/sendToDraft';
import { forms } from './forms';
import type { DraftName, OutgoingPost } from './outgoingPost';
import { atRest, keyOf, selectDraft } from './run';
import { isBeingSent, unsent, type UnsentPost } from './unsent';

/** What several open forms share one draft for. */
type FormName = 'general' | 'sales';

export const change =
  (name: DraftName, fields: Partial<OutgoingPost>): AppThunk =>
  (dispatch) => {
    const { setField } = mediaActions(name);
    for (const [category, value] of Object.entries(fields)) dispatch(setField(category, value));
  };

const atHand = ({ draftId, ...post }: OutgoingPost): OutgoingPost => ({ ...post, ...atRest });

/** Uploads end when their draft is taken from its form. With it they begin anew. */
const sendPending =
  (name: DraftName, post: OutgoingPost): AppThunk =>
  (dispatch) => {
    for (const { tempID, ...image } of post.images ?? []) {
      if (tempID && isPending(post, { tempID, ...image }))
        dispatch(sendToDraft({ entityType: name, media: { tempID, ...image } }));
    }
  };

/** Puts a post into the draft of its form, under whose number it is remembered from now on. */
export const fill =
  (name: DraftName, key: string, post: OutgoingPost): AppThunk =>
  (dispatch, getState) => {
    const owner = selectViewerId(getState());
    const kept = unsent.get(owner, key);
    dispatch(forms[name].clear);
    dispatch(change(name, atHand(post)));
    dispatch(sendPending(name, post));
    if (!owner || !kept) return;
    unsent.drop(owner, key);
    unsent.change(owner, keyOf(name, selectDraft(getState(), name)), kept);
  };

/** A new form begins empty, unless a post comes to be edited, did not get out or waited for a log-in. */
const isForNewForm =
  (name: FormName, draft: OutgoingPost): AppThunk<boolean> =>
  (_, getState) => {
    if (draft.isVisitors) return true;
    // Whoever opens the form again does not mean what was opened before.
    if (draft.form) return false;
    const key = keyOf(name, draft);
    return draft._id !== undefined || (!isBeingSent(key) && unsent.get(selectViewerId(getState()), key) !== undefined);
  };

/**
 * Hands the draft to the form that comes to the front. All forms share it: one that was left open while another post was
 * written there gets its own back.
 */
export const begin =
  (name: FormName) =>
  (form: string, own?: OutgoingPost): AppThunk =>
  (dispatch, getState) => {
    const { token } = getState();
    const draft = selectDraft(getState(), name);
    const isOther = draft.form !== form;
    if (own && isOther) dispatch(fill(name, keyOf(name, own), own));
    else if (!own && !dispatch(isForNewForm(name, draft))) dispatch(forms[name].clear);
    // Whoever has logged in sees the form once more before it closes. A message in it outlives no change.
    if (isOther || (draft.isVisitors && !isMember(token))) dispatch(change(name, { form, isVisitors: false }));
  };

/** What a member can still change of a post that they have tried to send. */
export const contentOf = ({ text, rating, sustainabilityLabels, sales, images = [] }: OutgoingPost): string =>
  JSON.stringify([text?.trim(), rating, sustainabilityLabels, sales, images.map(({ _id, tempID }) => _id ?? tempID)]);

/** As it was tried, it waits already: it may have reached the server. */
function isWaiting(draft: OutgoingPost, kept?: UnsentPost): boolean {
  if (!kept || kept.isUnfinished || kept.isDiscarded || kept.removed) return false;
  return contentOf(kept.draft) === contentOf(draft);
}

/** Remembers what its owner is writing. The answer forgets it again. */
export const keep =
  (name: DraftName) =>
  (owner: string, draft: OutgoingPost): (() => void) => {
    const key = keyOf(name, draft);
    const before = unsent.get(owner, key);
    if (isWaiting(draft, before)) return () => {};
    const post = { draftName: name, draft: atHand(draft), isUnfinished: true };
    // Of an earlier edit there may be photos to delete, or words to take back. The new ones are worth more.
    unsent.change(owner, key, { ...post, removed: undefined, isDiscarded: undefined });
    return () => {
      unsent.drop(owner, key);
      if (before) unsent.change(owner, key, before);
    };
  };

/**
 * Keeps what its owner wrote in a form that was closed without a question, as by a press on its tab or a log-out. What
 * is being sent is remembered already.
 */
export const putAside =
  (name: FormName) =>
  (owner: string, draft: OutgoingPost): AppThunk =>
  (dispatch, getState) => {
    if (draft.isVisitors) return;
    if (!draft.loading) keep(name)(owner, draft);
    if (selectDraft(getState(), name).draftId === draft.draftId) dispatch(forms[name].clear);
  };

/**
 * What is typed is in the draft at once, unless that holds another post by now: `id` is the draft's number, or the id of
 * an edited review. Typing takes no message away.
 */
export const write =
  (name: DraftName) =>
  (id: number | string | undefined, written: Partial<OutgoingPost>): AppThunk =>
  (dispatch, getState) => {
    const { _id, draftId = _id, errors } = selectDraft(getState(), name);
    if (draftId === id) dispatch(change(name, { ...written, errors }));
  };
