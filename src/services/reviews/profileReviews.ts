import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { selectBlockedReviews } from '@/state/blockContent/selectors';
import type { ReviewRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';

import { fetchList } from '../fetchList';
import { client } from './client';

interface ProfileRequest {
  /** Of the member. */
  _id: string;
  /** "dish,product" or "general,sales". */
  reviewTypes?: string;
  skip?: number;
  isFetchInitial?: boolean;
  isFetchNewer?: boolean;
}

/** A member's posts, without those that the viewer has hidden. */
export const fetchProfileFeedReviews =
  (request: ProfileRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { _id, reviewTypes = 'dish,product', skip = 0, isFetchInitial, isFetchNewer } = request;
    const hidden = selectBlockedReviews(getState());
    const phase = isFetchInitial ? 'INITIAL' : isFetchNewer ? 'NEWER' : 'OLDER';
    const query = toQuery({
      types: reviewTypes,
      user: _id,
      sort: 'createdAt',
      ascending: false,
      skip: phase === 'OLDER' ? skip : 0,
      limit: 9,
      lean: true,
      ...client,
    });
    await dispatch(
      fetchList<ReviewRecord[]>({
        path: `${config.api.reviews}query/${query}`,
        list: `reviews.user.${_id}.${reviewTypes}`,
        stem: `REVIEWS_USER_${phase}`,
        about: { _id, reviewTypes },
        read: (page) => ({
          data: page.filter((review) => !hidden.includes(review._id)),
          pageLength: page.length,
        }),
      }),
    );
  };
