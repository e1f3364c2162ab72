import { FullWidthButton } from '@/components/FullWidthButton';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { services } from '@/services/services';
import type { ProductRecord } from '@/state/records/product';

import { useBeginReview } from '../frame/useBeginReview';

interface Props {
  product: ProductRecord;
  isWhole: boolean;
}

export function ReviewThisProductButton({ product, isWhole }: Props) {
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
