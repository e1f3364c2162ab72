/*
 * Shows a reviewed product as pressable names with a bookmark beside them and, for premium
 * products, a shop button below. A press on a name or on the shop button starts an event report
 * without waiting for it and then pushes a page, so a slow report does not hold up navigation. The
 * screen comes from the card context, while product, brand and review id are props that end up in
 * the events.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { getPurchaseLinkForUserCountry } from '@/app/utils/purchaseLink';
import { capitalizeString } from '@/app/utils/text';
import { Pill } from '@/components/Pill';
import { cardEventData, screenName, useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import type { BrandRecord } from '@/state/records/brand';
import type { ProductRecord } from '@/state/records/product';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { EntityLink, EntityName } from './EntityName';
import { isProductVerifiedAndVegan } from './isProductVerifiedAndVegan';
import { SaveButton } from './SaveButton';

interface Props {
  product: ProductRecord;
  brand?: BrandRecord;
  reviewId?: string;
  isRepost?: boolean;
}

/** The product that a review is about, its brand, and a button that opens the brand's own shop. */
export function ReviewProductCard({ product, brand, reviewId, isRepost = false }: Props) {
  const navigation = useAppNavigation();
  const cardContext = useCardContext();
  const { screen } = cardContext;
  const { _id, name } = product;

  // Only the event depends on `screen`: without one nothing is reported, but the page still opens.
  // For a product without a brand, the two brand fields are undefined.
  const navigateToProduct = () => {
    if (screen) {
      const about = { product_id: _id, brand_id: brand?._id, product_name: name, brand_name: brand?.name };
      void sendEvent({
        event: EVENT_NAMES.product.tapProduct,
        data: { screen_name: screen, ...about, review_id: reviewId, ...cardEventData(cardContext) },
      });
    }
    navigation.push('Product', { product, previousScreen: screen });
  };

  // Reports the screen through `screenName`, so `personalisedFeed` becomes `personalised_feed`,
  // while the page itself receives the unconverted name. The link that calls this is rendered only
  // if the brand has a name.
  const navigateToBrand = () => {
    if (screen) {
      const about = { brand_id: brand?._id, brand_name: brand?.name };
      void sendEvent({
        event: EVENT_NAMES.brand.tapBrand,
        data: { screen_name: screenName(screen), ...about, review_id: reviewId, ...cardEventData(cardContext) },
      });
    }
    navigation.push('Brand', { brand, previousScreen: screen });
  };

  // A brand stored on the product takes precedence over the `brand` prop for the shop button,
  // whereas the brand link uses the prop alone. A repost leaves out the bookmark.
  return (
    <>
      <View style={styles.row}>
        <View style={styles.names}>
          {Boolean(name) && (
            <EntityName isVerified={isProductVerifiedAndVegan(product)} onPress={navigateToProduct}>
              {capitalizeString(name)}
            </EntityName>
          )}
          {brand?.name && <EntityLink onPress={navigateToBrand}>{brand.name}</EntityLink>}
        </View>
        {!isRepost && <SaveButton record={product} reviewId={reviewId} type="product" />}
      </View>
      {product.isPremium && <BuyFromBrand brand={product.brand ?? brand} product={product} reviewId={reviewId} />}
    </>
  );
}

/** The button that opens the brand's own shop, if that sells to the viewer's country. */
function BuyFromBrand({ product, brand, reviewId }: Omit<Props, 'isRepost'>) {
  const { t } = useTranslation('product');
  const navigation = useAppNavigation();
  const screen = screenName(useCardContext().screen);
  const countryCode = useAppSelector((state) => state.location.country.countryCode);
  const link = getPurchaseLinkForUserCountry(product.purchasability, countryCode);
  // This return has to stay below the hooks, because React needs them to run in the same order on
  // each render.
  if (!link) return null;

  // Unlike the two name links, this reports the press even if the card has no screen. `link` is
  // known to be set here, as the component has returned otherwise.
  const openShop = () => {
    const { _id: product_id, name: productName } = product;
    const about = { product_id, productName, brand_id: brand?._id, brandName: brand?.name, review_id: reviewId };
    void sendEvent({ event: EVENT_NAMES.product.tapPurchaseLink, data: { screen, ...about } });
    navigation.push('WebViewContainer', { uri: link, screen });
  };
  return (
    <Pill onPress={openShop} style={styles.pill}>
      {t('buyFromBrand')}
    </Pill>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, backgroundColor: COLORS.white },
  names: { flex: 1 },
  pill: { marginTop: 12, marginBottom: 0 },
});
