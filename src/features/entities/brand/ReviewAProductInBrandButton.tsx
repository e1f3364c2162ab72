import { FullWidthButton } from '@/components/FullWidthButton';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { services } from '@/services/services';
import type { BrandRecord } from '@/state/records/brand';

import { useBeginReview } from '../frame/useBeginReview';

/** Begins a review of one of the brand's products, which is chosen in the next step. */
export function ReviewAProductInBrandButton({ brand }: { brand: BrandRecord }) {
  // The texts of the review buttons on pages of restaurants, dishes, brands and products.
  const { t } = useTranslation('rdbp');
  const beginReview = useBeginReview('brand');
  const press = () =>
    beginReview({
      prepare: services.reviews.prepareReviewFlowForProductReview({ product: { brand } }),
      step: { screen: ROUTE_NAMES.STEP_2_SELECT_ITEM },
    });
  return <FullWidthButton onPress={press} text={t('reviewAProduct')} type="secondary" />;
}
