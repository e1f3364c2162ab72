import { sentLength } from '@/platform/nulls';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { selectBlockedReviews } from '@/state/blockContent/selectors';
import type { ReviewRecord } from '@/state/records/review';
import * as types from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { fetchList } from '../fetchList';
import { clientInfo } from './clientInfo';

interface ProfileRequest {
  /** The id of the member. */
  _id: string;
  /** "dish,product" or "general,sales". */
  reviewTypes?: string;
  skip?: number;
  isFetchInitial?: boolean;
  /** Fetches the posts that were added since the first page was fetched. */
  isFetchNewer?: boolean;
}

const firstPage = {
  fetching: types.FETCHING_REVIEWS_USER_INITIAL,
  received: types.RECEIVED_REVIEWS_USER_INITIAL,
  error: types.ERROR_FETCHING_REVIEWS_USER_INITIAL,
} as const;

const newerPage = {
  fetching: types.FETCHING_REVIEWS_USER_NEWER,
  received: types.RECEIVED_REVIEWS_USER_NEWER,
  error: types.ERROR_FETCHING_REVIEWS_USER_NEWER,
} as const;

const olderPage = {
  fetching: types.FETCHING_REVIEWS_USER_OLDER,
  received: types.RECEIVED_REVIEWS_USER_OLDER,
  error: types.ERROR_FETCHING_REVIEWS_USER_OLDER,
} as const;

/** A member's posts, without those that the viewer has hidden. */
export const fetchProfileFeedReviews =
  (request: ProfileRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { _id, reviewTypes = 'dish,product', skip = 0, isFetchInitial, isFetchNewer } = request;
    const hidden = selectBlockedReviews(getState());
    const steps = isFetchInitial ? firstPage : isFetchNewer ? newerPage : olderPage;
    const query = toQuery({
      types: reviewTypes,
      user: _id,
      sort: 'createdAt',
      ascending: false,
      skip: steps === olderPage ? skip : 0,
      limit: 9,
      lean: true,
      ...clientInfo,
    });
    await dispatch(
      fetchList<ReviewRecord[]>({
        path: `${config.api.reviews}query/${query}`,
        list: `reviews.user.${_id}.${reviewTypes}`,
        fetching: { type: steps.fetching, _id, reviewTypes },
        received: (page) => ({
          type: steps.received,
          _id,
          reviewTypes,
          data: page.filter((review) => !hidden.includes(review._id)),
          // What the server has sent, with the rows that were dropped: after a full page, there may be another one.
          pageLength: sentLength(page),
        }),
        failed: { type: steps.error, _id, reviewTypes },
      }),
    );
  };
