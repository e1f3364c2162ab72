import { isSame } from '@/app/utils/changedFields';
import type { ReviewRecord } from '@/state/records/review';
import { EDIT_LISTING } from '@/state/reviews/actionTypes';
import { hasChanges } from '@/state/reviews/salesPost';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { change, contentOf } from './formDraft';
import type { DraftName, OutgoingPost } from './outgoingPost';
import { readAnew } from './readAnew';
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

/**
 * The form of a listing reads its draft once: the newer one gets a form of its own. Where something is written already,
 * only that will be sent.
 */
const refreshListing =
  (before: string, post: ReviewRecord): AppThunk =>
  (dispatch, getState) => {
    const draft = getState().reviews.salesPost;
    if (hasChanges(draft) || contentOfListing(post) === before) return;
    dispatch({ type: EDIT_LISTING, review: post });
    dispatch(change('sales', { form: draft.form }));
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
    const post = await dispatch(readAnew(_id));
    const draft = selectDraft(getState(), draftName);
    // By now it may be saved, or on its way.
    if (!post || draft._id !== _id || draft.loading) return;
    if (draftName === 'sales') dispatch(refreshListing(contentOfListing(before), post));
    else dispatch(change(draftName, { ...newsFor(draft, post, selectReview(asked, _id)), errors: draft.errors }));
  };
