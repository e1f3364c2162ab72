import { isSame } from '@/app/utils/changedFields';
import { EDIT_GENERAL_POST, EDIT_LISTING, EDIT_REVIEW } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { change, selectDraft } from './draft';
import { contentOf, isEdited } from './edits';
import { readAnew } from './readAnew';

const beginnings = { edit: EDIT_REVIEW, general: EDIT_GENERAL_POST, sales: EDIT_LISTING } as const;

export type EditName = keyof typeof beginnings;

/**
 * Members change their posts on other phones, too: an edit begins with what this one knows, and anew as soon as the server
 * has told of something else. Where something is written already, only that will be sent.
 */
export const refreshEdit =
  (draftName: EditName): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = selectDraft(getState(), draftName);
    const review = before._id && (await dispatch(readAnew(before._id)));
    const draft = selectDraft(getState(), draftName);
    // By now it may be saved, or on its way.
    if (!review || draft._id !== before._id || draft.loading || isEdited(draft)) return;
    if (isSame(contentOf(review), contentOf(before))) return;
    dispatch({ type: beginnings[draftName], review });
    dispatch(change(draftName, { form: draft.form }));
  };
