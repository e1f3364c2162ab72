import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { editBody } from './bodies';
import { withoutEdit } from './edits';
import { deleteImages, handleImages } from './images';
import { editedFieldsOf } from './outgoingPost';
import { putEdit, readPosted } from './publish';
import type { UnsentPost } from './unsent';

/**
 * Takes discarded changes back that have reached their post without an answer. What was changed there since, as on
 * another phone, stays. In the end the member sees what everybody else does.
 */
export const undoEdit =
  ({ askedEdit, draft }: UnsentPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { _id } = draft;
    if (!askedEdit || !_id) return;
    await deleteImages(askedEdit.uploads);
    const now = await readPosted(_id);
    const former = withoutEdit(now, askedEdit);
    await putEdit(_id, editBody(former, now));
    const images = await handleImages(former, now.images ?? []);
    dispatch({ type: UPDATED_REVIEWS, _id, value: { ...editedFieldsOf(former), images } });
  };
