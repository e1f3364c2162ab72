import type { ReviewRecord } from '@/state/records/review';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { keepChanges } from '../keepChanges';
import { change } from './formDraft';
import { type DraftName, editedFieldsOf, type OutgoingPost } from './outgoingPost';
import { readPosted } from './publish';
import { selectDraft } from './run';

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** What the draft takes over of the newer post: all that was not changed in it. */
function newsFor(draft: OutgoingPost, post: ReviewRecord, known?: Partial<ReviewRecord> | null): Partial<OutgoingPost> {
  const { text = '', annotatedText = text, taggedEntities = [], images = [] } = post;
  const { originalText = '', originalImages = [] } = draft;
  const stars = (['rating', 'sustainabilityLabels'] as const).filter(
    (field) => post[field] && known && isSame(draft[field], known[field]),
  );
  return {
    ...(draft.text === originalText && text !== originalText && { text, annotatedText, taggedEntities, originalText: text }),
    ...(isSame(draft.images, originalImages) && { images, originalImages: images }),
    ...Object.fromEntries(stars.map((field) => [field, post[field]])),
  };
}

/**
 * Members change their posts on other phones, too: an edit begins with what this one knows, and what was written
 * elsewhere follows as soon as the server has told it.
 */
export const refreshEdit =
  (draftName: DraftName): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const asked = getState();
    const { _id } = selectDraft(asked, draftName);
    // The form of a listing reads its draft only once.
    if (!_id || draftName === 'sales') return;
    const answer = await readPosted(_id).catch(() => undefined);
    const draft = selectDraft(getState(), draftName);
    // By now it may be saved, or on its way.
    if (!answer?.type || draft._id !== _id || draft.loading) return;
    const post = keepChanges('reviews', asked, getState(), answer);
    const known = selectReview(getState(), _id);
    if (known) dispatch({ type: UPDATED_REVIEWS, _id, value: editedFieldsOf(post) });
    dispatch(change(draftName, { ...newsFor(draft, post, known), errors: draft.errors }));
  };
