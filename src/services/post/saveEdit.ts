import { isNotFound, logException, sanitizeRequestError } from '@/api/errors';
import { sessionTimeout } from '@/api/session/session';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import type { ReviewRecord } from '@/state/records/review';
import { EDIT_REVIEW_COMPLETE } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { runInTurn } from '../sending';
import { editedContent } from './bodies';
import { changePosted, showOnCards } from './posted';
import { setFields, unlockForm, isInDraft, type Run } from './draft';
import { changesOf, changesWithoutPhotos, rebase } from './edits';
import { forms, isOpen } from './forms';
import { savePhotos } from './images';
import { withPreview } from './linkPreview';
import { isReview, type PostedPost } from './outgoingPost';
import { unsent } from './unsent';

/*
 * Saves an edited post in two steps. The form closes as soon as the server has the text; the photos follow in the
 * background, since they may take much longer.
 */

/** How long the form of an edited review takes to slide away. It shows its draft until then. */
const CLOSING_MS = 300;

/** Closes the form of a saved post, unless it holds another one by now. */
const closeForm =
  (run: Run, { _id }: PostedPost): AppThunk =>
  (dispatch, getState) => {
    const { draftName } = run;
    const { route, clear } = forms[draftName];
    if (!isInDraft(getState(), run)) return;
    if (draftName !== 'edit') {
      dispatch(setFields(draftName, { loading: false }));
      dispatch(clear);
    }
    // An edited general post is in this stack, while the form's own route may be open in a tab, with a new post. Only a
    // reminder can have put the edit into that form.
    const isInStack = draftName === 'general' && NavigationService.isOpen('GeneralPostStack');
    NavigationService.close(isInStack ? 'GeneralPostStack' : route);
    sessionTimeout(() => {
      const { edit } = getState().reviews;
      // The same review may be open for another edit by now.
      if (!edit._id || (edit._id === _id && !isOpen(getState(), run))) dispatch({ type: EDIT_REVIEW_COMPLETE });
    }, CLOSING_MS);
  };

/** What follows once the text of an edit is saved: its form closes, and its photos are sent. */
export const followUpEdit =
  (run: Run, post: PostedPost, saved: ReviewRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if ('images' in changesOf(post)) unsent.markPublished(run, post);
    else unsent.forget(run);
    // Before the photos: they may take longer than `noteAcceptedChange` remembers the text.
    dispatch(showOnCards(post._id));
    dispatch(closeForm(run, post));
    await dispatch(savePhotos(run, post, saved)).catch(() => {});
  };

/** Sends the changes of a post. */
export const saveEdit =
  (run: Run, draft: PostedPost): AppThunk<Promise<void>> =>
  (dispatch) =>
    runInTurn(run.key, async () => {
      const post = await withPreview({ ...draft, touched: Object.keys(changesOf(draft)) });
      unsent.markSent(run, post);
      let saved: ReviewRecord;
      try {
        const edit = (now: ReviewRecord) => editedContent(rebase(post, now));
        saved = (await dispatch(changePosted(post._id, changesWithoutPhotos(post), edit))).result;
      } catch (error) {
        logException(new Error('Error updating post'), sanitizeRequestError(error));
        const failure = isReview(post) ? 'post.unsent.reviewChanges' : 'post.unsent.postChanges';
        // If the post was deleted elsewhere, another try would not help.
        const isGone = isNotFound(error);
        if (isGone) unsent.forget(run);
        dispatch(unlockForm(run, post, { updating: i18n.t(isGone ? 'review.notFound' : failure) }));
        return;
      }
      await dispatch(followUpEdit(run, post, saved));
    });
