import { FullWidthButton } from '@/components/FullWidthButton';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { services } from '@/services/services';
import type { DishRecord } from '@/state/records/dish';
import { referencedRecord } from '@/state/records/reference';

import { useBeginReview } from '../frame/useBeginReview';

interface Props {
  dish: DishRecord;
  /** Whether `dish` is the whole record, and not only what the pressed card knew. */
  isWhole: boolean;
}

export function ReviewThisDishButton({ dish, isWhole }: Props) {
  // The texts of the review buttons on pages of restaurants, dishes, brands and products.
  const { t } = useTranslation('rdbp');
  const beginReview = useBeginReview('dish');
  const restaurant = referencedRecord(dish.restaurants?.[0]);

  // The review needs the restaurant, which the record of a card may lack.
  const canBegin = isWhole || Boolean(restaurant);

  const startADishReview = () => {
    beginReview({
      prepare: services.reviews.prepareReviewFlowForDishReview({ dish: { ...dish, restaurant } }),
      step: { screen: ROUTE_NAMES.REVIEW_HUB, params: { returnToPreviousScreen: true } },
    });
  };
  return (
    <FullWidthButton onPress={startADishReview} text={t('reviewThisDish')} type={canBegin ? 'secondary' : 'disabled'} />
  );
}
