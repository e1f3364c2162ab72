/*
 * Renders the primary button that takes the viewer to the brand's own shop in a web view inside
 * the app. A press pushes the web view first and then reports the tap, without waiting for the
 * report.
 */
import { FullWidthButton } from '@/components/FullWidthButton';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ProductRecord } from '@/state/records/product';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

interface Props {
  product: ProductRecord;
  /** The address of the brand's own shop. */
  url: string;
}

export function PurchaseThisProductButton({ product: { _id, name, brand, brandId }, url }: Props) {
  const { t } = useTranslation('product');
  const navigation = useAppNavigation();

  const purchaseAProduct = () => {
    navigation.push('WebViewContainer', { uri: url, screen: 'product' });
    // A brand record on the product wins; without one, the id comes from `brandId` and the name is
    // empty.
    const ofBrand = { brand_id: brand?._id ?? brandId, brand_name: brand?.name ?? '' };
    const data = { ...ofBrand, product_id: _id, product_name: name };
    void sendEvent({ event: EVENT_NAMES.product.tapPurchaseLink, data });
  };
  return <FullWidthButton onPress={purchaseAProduct} text={t('buyFromBrand')} type="primary" />;
}
