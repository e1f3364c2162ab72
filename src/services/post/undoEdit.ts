import { ReviewType } from '@/app/constants/reviewType';
import type { ReviewRecord } from '@/state/records/review';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { editBody } from './bodies';
import { deleteImages, handleImages } from './images';
import { withoutEdit } from './listingEdit';
import { type EditedFields, editedFieldsOf, ownUploads } from './outgoingPost';
import { readPosted } from './publish';
import { putEdit } from './saveEdit';
import type { UnsentPost } from './unsent';

type SavedEdit = NonNullable<UnsentPost['saved']>;

/** The post without the changes. Of a listing each is looked at by itself. */
function withoutChanges(now: ReviewRecord, { body, original }: SavedEdit): EditedFields | undefined {
  if (!original) return undefined;
  if (now.type === ReviewType.Sales) return withoutEdit(now, body, original);
  return (now.text ?? '').trim() === body.text ? original : undefined;
}

async function putBack(now: ReviewRecord, former: EditedFields): Promise<void> {
  const { _id, type } = now;
  const { text = '', annotatedText = text, images } = former;
  // Without mentions and links of its own the former text gets rid of those that were tried.
  const post = { ...former, _id, type, text, annotatedText, originalText: now.text };
  await putEdit(_id, editBody(post, now));
  if (images?.length) await handleImages(post).attached;
}

/**
 * Takes discarded changes back that have reached their post without an answer. What was changed there since, as on
 * another phone, stays. In the end the member sees what everybody else does.
 */
export const undoEdit =
  ({ saved, draft }: UnsentPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { _id } = draft;
    if (!saved || !_id) return;
    await deleteImages(ownUploads(draft));
    const post = await readPosted(_id);
    const former = withoutChanges(post, saved);
    if (former) await putBack(post, former);
    dispatch({ type: UPDATED_REVIEWS, _id, value: editedFieldsOf(former ?? post) });
  };
