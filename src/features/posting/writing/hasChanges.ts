import { isSame } from '@/app/utils/changedFields';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

/** Whether photos, text or stars of the edited review are not as they are stored. */
export const hasChanges = (): AppThunk<boolean> => (_, getState) => {
  const { _id = '', images, rating, text = '' } = getState().reviews.edit;
  const {
    images: storedImages = [],
    text: storedText = '',
    rating: storedRating,
  } = selectReview(getState(), _id) ?? {};
  return !isSame([images, text, rating], [storedImages, storedText, storedRating]);
};
