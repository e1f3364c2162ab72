import { NavigationService } from '@/navigation/NavigationService';
import { isMember } from '@/state/isMember';
import { UPDATE_GENERAL_POST_FIELD } from '@/state/reviews/actionTypes';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';
import { isPending } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { forms } from './forms';
import { atRest, keyOf } from './run';
import { isBeingSent, unsent } from './unsent';

const change =
  (fields: Partial<GeneralPostDraft>): AppThunk =>
  (dispatch) => {
    for (const [category, value] of Object.entries(fields)) {
      dispatch({ type: UPDATE_GENERAL_POST_FIELD, category, value });
    }
  };

/** Photos that were still on their way when the draft was taken from its form have to be chosen again. */
const contentOf = ({ draftId, ...post }: GeneralPostDraft) => ({
  ...post,
  ...atRest,
  images: post.images.filter((image) => !isPending(post, image)),
});

const takeBack =
  (draft: GeneralPostDraft): AppThunk =>
  (dispatch, getState) => {
    const owner = selectViewerId(getState());
    const key = keyOf('general', draft);
    const kept = unsent.get(owner, key);
    dispatch(forms.general.clear);
    dispatch(change(contentOf(draft)));
    if (!owner || !kept) return;
    unsent.drop(owner, key);
    unsent.change(owner, keyOf('general', getState().reviews.generalPost), kept);
  };

/** A new form begins empty, unless a post comes to be edited, did not get out or waited for a log-in. */
const isForNewForm =
  (draft: GeneralPostDraft): AppThunk<boolean> =>
  (_, getState) => {
    if (draft.isVisitors) return true;
    // Whoever opens the form again does not mean what was opened before.
    if (draft.form) return false;
    const key = keyOf('general', draft);
    return draft._id !== undefined || (!isBeingSent(key) && unsent.get(selectViewerId(getState()), key) !== undefined);
  };

/**
 * Hands the draft to the form that comes to the front. All forms share it: one that was left open while another post was
 * written there gets its own back.
 */
export const begin =
  (form: string, own?: GeneralPostDraft): AppThunk =>
  (dispatch, getState) => {
    const { reviews, token } = getState();
    const draft = reviews.generalPost;
    const isOther = draft.form !== form;
    if (own && isOther) dispatch(takeBack(own));
    else if (!own && !dispatch(isForNewForm(draft))) dispatch(forms.general.clear);
    // Whoever has logged in sees the form once more before it closes. A message in it outlives no change.
    if (isOther || (draft.isVisitors && !isMember(token))) dispatch(change({ form, isVisitors: false }));
  };

/** Remembers what its owner is writing. The answer forgets it again. */
export function keep(owner: string, draft: GeneralPostDraft): () => void {
  const key = keyOf('general', draft);
  const before = unsent.get(owner, key);
  const post = { draftName: 'general', draft: contentOf(draft), isUnfinished: true } as const;
  // Of an earlier edit there may be photos to delete. The words are worth more.
  unsent.change(owner, key, { ...post, removed: undefined });
  return () => {
    unsent.drop(owner, key);
    if (before) unsent.change(owner, key, before);
  };
}

/**
 * Keeps what its owner wrote in a form that was closed without a question, as by a press on its tab or a log-out. What
 * is being sent is remembered already.
 */
export const putAside =
  (owner: string, draft: GeneralPostDraft): AppThunk =>
  (dispatch, getState) => {
    if (draft.isVisitors) return;
    if (!draft.loading) keep(owner, draft);
    if (getState().reviews.generalPost.draftId === draft.draftId) dispatch(forms.general.clear);
  };

type Written = Pick<GeneralPostDraft, 'text' | 'annotatedText' | 'taggedEntities'>;

/** What is typed is in the draft at once, unless that belongs to another form by now. Typing takes no message away. */
export const write =
  (draftId: number, written: Written): AppThunk =>
  (dispatch, getState) => {
    const { generalPost } = getState().reviews;
    if (generalPost.draftId === draftId) dispatch(change({ ...written, errors: generalPost.errors }));
  };

/** Keeps what a visitor wanted to post, until they have logged in or come back to the form without. */
export const keepVisitorsPost = (): AppThunk => (dispatch, getState) => {
  if (!isMember(getState().token)) dispatch(change({ isVisitors: true }));
};

/** Leads somebody who has just logged in back to what they wanted to post as a visitor. */
export const openVisitorsPost = (): AppThunk => (_, getState) => {
  if (getState().reviews.generalPost.isVisitors) NavigationService.navigate({ name: 'GeneralPostStack' });
};
