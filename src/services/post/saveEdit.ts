import { logException, sanitizeRequestError } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { sessionTimeout } from '@/api/session/session';
import { config } from '@/app/config';
import { getTagsFromText } from '@/app/utils/text';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { EDIT_REVIEW_COMPLETE, UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import type { DraftImage } from '@/state/reviews/media';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { editBody } from './bodies';
import { Refusal } from './failure';
import { forms } from './forms';
import { deleteImages, handleImages } from './images';
import { isReview, type PostedPost, recordOf, storedImages } from './outgoingPost';
import { overallOf } from './rules';
import { giveBack, ownsDraft, type Run, setField } from './run';
import type { Outcome } from './sendPost';
import { unsent, whileSending } from './unsent';

/** The form of a review shows its draft, and takes no press, until it has slid away. */
const CLOSING_MS = 300;

/** Answers the post as it is on the server now. */
async function save(post: PostedPost, removed: DraftImage[]): Promise<PostedPost> {
  const body = editBody(post);
  const { data } = await http.put<{ success?: boolean }>(`${config.api.reviews}${pathSegment(post._id)}`, body);
  if (data?.success !== true) throw new Refusal('The server did not take the changes');
  const { text, annotatedText = post.annotatedText, taggedEntities = post.taggedEntities } = body;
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
      const edited = getState().reviews.edit._id;
      if (!edited || edited === _id) dispatch({ type: EDIT_REVIEW_COMPLETE });
    }, CLOSING_MS);
  };

/** Brings the changes of a post to the server. What the member has taken out of it is deleted last. */
export const saveEdit =
  (run: Run, post: PostedPost): AppThunk<Promise<Outcome>> =>
  (dispatch, getState) =>
    whileSending(run.key, async () => {
      const { originalImages = selectReview(getState(), post._id)?.images ?? [] } = post;
      const kept = storedImages(post).map(({ _id }) => _id);
      const removed = originalImages.filter(({ _id }) => _id && !kept.includes(_id));
      try {
        const saved = await save(post, removed);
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
      unsent.change(owner, key, { removed });
      const isDeleted = await deleteImages(removed).then(
        () => true,
        () => false,
      );
      // It may be edited again by now. What could not be deleted waits for the next start.
      if (isDeleted && unsent.get(owner, key)?.removed) unsent.drop(owner, key);
      return 'published';
    });
