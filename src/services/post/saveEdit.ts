import { logException, sanitizeRequestError } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { sessionTimeout } from '@/api/session/session';
import { config } from '@/app/config';
import { ReviewType } from '@/app/constants/reviewType';
import { getTagsFromText } from '@/app/utils/text';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { EDIT_REVIEW_COMPLETE, UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import type { DraftImage } from '@/state/reviews/media';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { type EditBody, editBody } from './bodies';
import { isRefused, Refusal } from './failure';
import { forms } from './forms';
import { withPreview } from './linkPreview';
import { withEdit } from './listingEdit';
import { deleteImages, handleImages } from './images';
import { type EditedFields, editedFieldsOf, isReview, type PostedPost, recordOf, storedImages } from './outgoingPost';
import { readPosted } from './publish';
import { overallOf } from './rules';
import { giveBack, ownsDraft, type Run, setField } from './run';
import type { Outcome } from './sendPost';
import { unsent, whileSending } from './unsent';

/** The form of a review shows its draft, and takes no press, until it has slid away. */
const CLOSING_MS = 300;

export async function putEdit(id: string, body: EditBody): Promise<void> {
  const { data } = await http.put<{ success?: boolean }>(`${config.api.reviews}${pathSegment(id)}`, body);
  if (data?.success !== true) throw new Refusal('The server did not take the changes');
}

/** Remembers how the post was, for as long as nobody knows whether it has changed. */
async function putKnowing({ owner, key }: Run, id: string, body: EditBody, original?: EditedFields): Promise<void> {
  const saved = unsent.get(owner, key)?.saved;
  unsent.change(owner, key, { saved: { body, original } });
  try {
    await putEdit(id, body);
  } catch (error) {
    if (isRefused(error)) unsent.change(owner, key, { saved });
    throw error;
  }
}

/** Answers the post as it is on the server now. */
async function save(run: Run, draft: PostedPost, removed: DraftImage[], known?: EditedFields): Promise<PostedPost> {
  const edited = await withPreview(draft);
  const listing = edited.type === ReviewType.Sales ? await readPosted(edited._id) : undefined;
  const post = listing ? withEdit(edited, listing) : edited;
  const original = unsent.get(run.owner, run.key)?.saved?.original ?? (listing ? editedFieldsOf(listing) : known);
  const body = editBody(post, original);
  await putKnowing(run, post._id, body, original);
  const { text = post.text, annotatedText = post.annotatedText, taggedEntities = post.taggedEntities } = body;
  const saved = { ...post, text, annotatedText, taggedEntities, ...{ hashtags: getTagsFromText(text) } };
  if (!post.images?.length && removed.length === 0) return saved;
  const { images, attached } = handleImages(post);
  await attached;
  return { ...saved, images };
}

/** Closes the form of a saved post, unless it holds another one by now. */
const closeForm =
  (run: Run, { _id }: PostedPost): AppThunk =>
  (dispatch, getState) => {
    const { route, clear } = forms[run.draftName];
    if (!ownsDraft(getState(), run)) return;
    if (run.draftName !== 'edit') {
      dispatch(setField(run, 'loading', false));
      dispatch(clear);
    }
    // A new post may be open in a tab.
    NavigationService.close(run.draftName === 'general' ? 'GeneralPostStack' : route);
    sessionTimeout(() => {
      const { edit } = getState().reviews;
      // It may be open again by now.
      if (!edit._id || (edit._id === _id && edit.loading)) dispatch({ type: EDIT_REVIEW_COMPLETE });
    }, CLOSING_MS);
  };

/** Brings the changes of a post to the server. What the member has taken out of it is deleted last. */
export const saveEdit =
  (run: Run, post: PostedPost): AppThunk<Promise<Outcome>> =>
  (dispatch, getState) =>
    whileSending(run.key, async () => {
      const stored = selectReview(getState(), post._id);
      const { originalImages = stored?.images ?? [] } = post;
      const kept = storedImages(post).map(({ _id }) => _id);
      const removed = originalImages.filter(({ _id }) => _id && !kept.includes(_id));
      try {
        const saved = await save(run, post, removed, stored?.type ? editedFieldsOf(stored) : undefined);
        const value = recordOf({ ...saved, ...(isReview(post) && { overall: overallOf(post) }) });
        dispatch({ type: UPDATED_REVIEWS, _id: post._id, value });
      } catch (error) {
        logException(new Error('Error updating post'), sanitizeRequestError(error));
        const text = isReview(post) ? 'post.unsent.reviewChanges' : 'post.unsent.postChanges';
        dispatch(giveBack(run, post, { updating: i18n.t(text) }));
        return 'failed';
      }
      dispatch(closeForm(run, post));
      const { owner, key } = run;
      unsent.change(owner, key, { removed, saved: undefined });
      const isDeleted = await deleteImages(removed).then(
        () => true,
        () => false,
      );
      // It may be edited again by now. What could not be deleted waits for the next start.
      if (isDeleted && unsent.get(owner, key)?.removed) unsent.drop(owner, key);
      return 'published';
    });
