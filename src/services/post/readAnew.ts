import type { ReviewRecord } from '@/state/records/review';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { read } from '../read';
import { editedFieldsOf } from './outgoingPost';
import { readPosted } from './publish';

/**
 * For whoever is about to change or buy something: the post as it is on the server, where other phones change it, too.
 * Without an answer all stays as it is known here.
 */
export const readAnew =
  (_id: string): AppThunk<Promise<ReviewRecord | undefined>> =>
  async (dispatch, getState) => {
    const [, post] = await dispatch(
      read({
        of: 'reviews',
        ask: () => readPosted(_id),
        show(answer) {
          const value = { ...editedFieldsOf(answer), status: answer.status };
          if (selectReview(getState(), _id)) dispatch({ type: UPDATED_REVIEWS, _id, value });
        },
      }),
    );
    return post ?? undefined;
  };
