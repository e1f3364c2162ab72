import { isRefused } from '@/api/doubt';
import { isNotFound, logException, sanitizeRequestError } from '@/api/errors';
import { sessionTimeout } from '@/api/session/session';
import { getTagsFromText } from '@/app/utils/text';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { EDIT_REVIEW_COMPLETE, UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { editBody } from './bodies';
import { change, giveBack, ownsDraft, type Run } from './draft';
import { rebase, withTry } from './edits';
import { forms } from './forms';
import { handleImages, idsOf } from './images';
import { withPreview } from './linkPreview';
import { isReview, type PostedPost, recordOf, storedImages } from './outgoingPost';
import { putEdit, readPosted } from './publish';
import { overallOf } from './rules';
import { whileSending } from '../sending';
import { settle } from './settle';
import { unsent } from './unsent';

/** The form of a review shows its draft, and takes no press, until it has slid away. */
const CLOSING_MS = 300;

/** Sends what was changed in the form, and nothing else, and answers the post as it is on the server then. */
async function sendChanges({ owner, key }: Run, draft: PostedPost): Promise<PostedPost> {
  const edited = await withPreview(draft);
  // Nothing is waited for from here on: somebody may buy a listing meanwhile.
  const now = await readPosted(edited._id);
  const before = unsent.get(owner, key)?.askedEdit;
  const post = rebase(edited, now, before);
  const body = editBody(post, now);
  const askedEdit = withTry(edited, now, before);
  unsent.change(owner, key, { askedEdit });
  try {
    await putEdit(post._id, body);
  } catch (error) {
    if (isRefused(error)) unsent.change(owner, key, { askedEdit: before });
    throw error;
  }
  const images = await handleImages(post, now.images ?? []);
  const known = [...idsOf(storedImages({ images: edited.originalImages })), ...askedEdit.uploads];
  unsent.change(owner, key, { removed: known.filter((id) => !images.some(({ _id }) => _id === id)) });
  const { text = post.text, annotatedText = post.annotatedText, taggedEntities = post.taggedEntities } = body;
  return { ...post, text, annotatedText, taggedEntities, images, ...{ hashtags: getTagsFromText(text) } };
}

/** Closes the form of a saved post, unless it holds another one by now. */
const closeForm =
  (run: Run, { _id }: PostedPost): AppThunk =>
  (dispatch, getState) => {
    const { draftName } = run;
    const { route, clear } = forms[draftName];
    if (!ownsDraft(getState(), run)) return;
    if (draftName !== 'edit') {
      dispatch(change(draftName, { loading: false }));
      dispatch(clear);
    }
    // A new post may be open in a tab.
    NavigationService.close(draftName === 'general' ? 'GeneralPostStack' : route);
    sessionTimeout(() => {
      const { edit } = getState().reviews;
      // It may be open again by now.
      if (!edit._id || (edit._id === _id && edit.loading)) dispatch({ type: EDIT_REVIEW_COMPLETE });
    }, CLOSING_MS);
  };

/** Brings the changes of a post to the server. What the member has taken out of it is deleted last. */
export const saveEdit =
  (run: Run, post: PostedPost): AppThunk<Promise<void>> =>
  (dispatch) =>
    whileSending(run.key, async () => {
      try {
        const saved = await sendChanges(run, post);
        const value = recordOf({ ...saved, ...(isReview(post) && { overall: overallOf(saved) }) });
        dispatch({ type: UPDATED_REVIEWS, _id: post._id, value });
      } catch (error) {
        logException(new Error('Error updating post'), sanitizeRequestError(error));
        const failure = isReview(post) ? 'post.unsent.reviewChanges' : 'post.unsent.postChanges';
        // No further try brings changes to a post that was deleted elsewhere.
        const isGone = isNotFound(error);
        if (isGone) unsent.drop(run.owner, run.key);
        dispatch(giveBack(run, post, { updating: i18n.t(isGone ? 'review.notFound' : failure) }));
        return;
      }
      dispatch(closeForm(run, post));
      unsent.change(run.owner, run.key, { stage: 'saved', askedEdit: undefined });
      await dispatch(settle(run.owner, run.key));
    });
