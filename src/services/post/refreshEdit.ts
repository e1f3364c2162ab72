import { isSame } from '@/app/utils/changedFields';
import type { ReviewRecord } from '@/state/records/review';
import { EDIT_LISTING, UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { hasChanges } from '@/state/reviews/salesPost';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { keepChanges } from '../keepChanges';
import { change, contentOf } from './formDraft';
import { type DraftName, editedFieldsOf, type OutgoingPost } from './outgoingPost';
import { readPosted } from './publish';
import { selectDraft } from './run';

/** What the draft takes over of the newer post: all that was not changed in it. */
function newsFor(draft: OutgoingPost, post: ReviewRecord, known?: Partial<ReviewRecord> | null): Partial<OutgoingPost> {
  const { text = '', annotatedText = text, taggedEntities = [], images = [] } = post;
  const { originalText = '', originalImages = [] } = draft;
  const stars = (['rating', 'sustainabilityLabels'] as const).filter(
    (field) => post[field] && known && isSame(draft[field], known[field]),
  );
  return {
    ...(draft.text === originalText &&
      text !== originalText && { text, annotatedText, taggedEntities, originalText: text }),
    ...(isSame(draft.images, originalImages) && { images, originalImages: images }),
    ...Object.fromEntries(stars.map((field) => [field, post[field]])),
  };
}

const contentOfListing = ({ text = '', sustainabilityLabels, sales, images }: OutgoingPost): string =>
  contentOf({ text, sustainabilityLabels, sales, images });

/** The form of a listing reads its draft once: the newer one gets a form of its own, unless something is written there. */
const refreshListing =
  (before: string, post: ReviewRecord): AppThunk =>
  (dispatch, getState) => {
    const draft = getState().reviews.salesPost;
    const { form, sales, original } = draft;
    const status = post.sales?.status;
    if (hasChanges(draft)) {
      const sold = {
        sales: { ...sales, status },
        original: original && { ...original, sales: { ...original.sales, status } },
      };
      dispatch(change('sales', { ...sold, errors: draft.errors }));
    } else if (contentOfListing(post) !== before) {
      dispatch({ type: EDIT_LISTING, review: post });
      dispatch(change('sales', { form }));
    }
  };

/**
 * Members change their posts on other phones, too: an edit begins with what this one knows, and what was written
 * elsewhere follows as soon as the server has told it.
 */
export const refreshEdit =
  (draftName: DraftName): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const asked = getState();
    const before = selectDraft(asked, draftName);
    const { _id } = before;
    if (!_id) return;
    const answer = await readPosted(_id).catch(() => undefined);
    const draft = selectDraft(getState(), draftName);
    // By now it may be saved, or on its way.
    if (!answer?.type || draft._id !== _id || draft.loading) return;
    const post = keepChanges('reviews', asked, getState(), answer);
    const known = selectReview(getState(), _id);
    if (known) dispatch({ type: UPDATED_REVIEWS, _id, value: editedFieldsOf(post) });
    if (draftName === 'sales') dispatch(refreshListing(contentOfListing(before), post));
    else dispatch(change(draftName, { ...newsFor(draft, post, known), errors: draft.errors }));
  };
