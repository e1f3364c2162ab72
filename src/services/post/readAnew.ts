import type { ReviewRecord } from '@/state/records/review';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { read } from '../read';
import { readPosted } from './changePosted';
import { editedFieldsOf } from './outgoingPost';

/** The post as it is on the server, where other phones change it, too. Its cards show that from now on. */
export const showAnew =
  (_id: string): AppThunk<Promise<ReviewRecord>> =>
  async (dispatch, getState) => {
    const [error, post] = await dispatch(
      read({
        of: 'reviews',
        ask: () => readPosted(_id),
        show(answer) {
          const value = { ...editedFieldsOf(answer), status: answer.status };
          if (selectReview(getState(), _id)) dispatch({ type: UPDATED_REVIEWS, _id, value });
        },
      }),
    );
    if (!post) throw error;
    return post;
  };

/** For whoever is about to change or buy something. Without an answer all stays as it is known here. */
export const readAnew =
  (_id: string): AppThunk<Promise<ReviewRecord | undefined>> =>
  (dispatch) =>
    dispatch(showAnew(_id)).catch(() => undefined);
