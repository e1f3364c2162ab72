import { FullWidthButton } from '@/components/FullWidthButton';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { services } from '@/services/services';
import type { ProductRecord } from '@/state/records/product';

import { useBeginReview } from '../frame/useBeginReview';

interface Props {
  product: ProductRecord;
  /** Whether `product` is the whole record, and not only what the pressed card knew. */
  isWhole: boolean;
}

export function ReviewThisProductButton({ product, isWhole }: Props) {
  // The texts of the review buttons on pages of restaurants, dishes, brands and products.
  const { t } = useTranslation('rdbp');
  const beginReview = useBeginReview('product');

  // The review needs the brand, which the record of a card may lack.
  const canBegin = isWhole || Boolean(product.brand);

  const startAProductReview = () => {
    beginReview({
      prepare: services.reviews.prepareReviewFlowForProductReview({ product }),
      step: { screen: ROUTE_NAMES.REVIEW_HUB, params: { returnToPreviousScreen: true } },
    });
  };
  return (
    <FullWidthButton
      onPress={startAProductReview}
      text={t('reviewThisProduct')}
      type={canBegin ? 'secondary' : 'disabled'}
    />
  );
}
