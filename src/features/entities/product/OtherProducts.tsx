/*
 * Shows two horizontal strips of product tiles below a product: more from its brand, and
 * recommendations. Both lists are read from the store by the id of the product; nothing is fetched
 * here. Strip draws either list, hides itself when the list is empty, and reports swipes and
 * impressions to analytics.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { intersection } from '@/platform/intersection';
import { useAppSelector } from '@/state/hooks';
import { selectMoreFromBrand, selectRecommendations } from '@/state/products/selectors';
import type { ProductRecord } from '@/state/records/product';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { impressionTypes } from '@/tracking/impressions';
import { sections } from '@/tracking/vocabulary';

import { ProductTile } from '../ProductTile';

/**
 * Scrolling a strip sideways brings other tiles into view without moving the page, so the strip
 * has to ask for this check itself.
 */
const recheckImpressions = () => intersection.recheck(impressionTypes.product);

const seeAllEvent = 'product_action_product-see-all-brand-button-pressed';

/** Other products of the same brand, and similar ones. */
export function OtherProducts({ product: { _id, brand } }: { product: ProductRecord }) {
  const { t } = useTranslation('product');
  const navigation = useAppNavigation();
  const moreFromBrand = useAppSelector((state) => selectMoreFromBrand(state, _id));
  const similar = useAppSelector((state) => selectRecommendations(state, _id));

  // Used only when the product has a brand: without one, the strip gets no seeAll and leaves out
  // its button.
  const seeAllBrand = () => {
    navigation.push('Brand', { brand, previousScreen: 'product' });
    // The event is not waited for, so it cannot hold up the navigation.
    void sendEvent({ event: seeAllEvent });
  };

  return (
    <>
      <Strip
        products={moreFromBrand}
        section={sections.product.moreFromThisBrand}
        seeAll={brand && seeAllBrand}
        title={t('moreFromBrand')}
      />
      <Strip products={similar} section={sections.product.youMightAlsoLike} showBrand title={t('mightAlsoLike')} />
    </>
  );
}

interface StripProps {
  title: string;
  /** What analytics calls it. */
  section: string;
  /**
   * The records may be partial, and are cast to whole ones for ProductTile. A field that the tile
   * comes to need may therefore be missing without a type error.
   */
  products: readonly Partial<ProductRecord>[];
  /**
   * Set for the recommendations, which can be of different brands. In the strip of a single brand
   * the name would only be repeated.
   */
  showBrand?: boolean;
  seeAll?: () => void;
}

function Strip({ title, section, products, showBrand, seeAll }: StripProps) {
  const { t } = useTranslation('product');
  // Must stay below the hook above: the list can fill up later, and React needs the same hooks in
  // each render.
  if (products.length === 0) return null;

  // Bound to the start of a drag, so one swipe sends one event, however many scroll events follow.
  // The count is that of all tiles in the strip, not of those in view.
  const sendSwipeCardEvent = () => {
    const data = { screen_name: 'product', entity_type: 'product', section: title, total_card_count: products.length };
    void sendEvent({ event: EVENT_NAMES.navigation.swipeCard, data });
  };

  return (
    <View style={styles.strip}>
      <View style={styles.titleLine}>
        <CustomText accessibilityRole="header" style={styles.title}>
          {title}
        </CustomText>
        {seeAll && (
          <Pressable accessibilityRole="button" onPress={seeAll} style={styles.seeAll}>
            <CustomText style={styles.seeAllText}>{t('seeAll')}</CustomText>
          </Pressable>
        )}
      </View>
      <ScrollView
        contentContainerStyle={styles.tiles}
        horizontal
        onScroll={recheckImpressions}
        onScrollBeginDrag={sendSwipeCardEvent}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
      >
        {products.map((product, index) => (
          <ProductTile
            height={120}
            index={index}
            key={product._id}
            product={product as ProductRecord}
            screen="product"
            section={section}
            showBrand={showBrand}
            width={120}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { marginTop: 8, marginBottom: 8 },
  titleLine: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  title: { flex: 1, fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  seeAll: { minHeight: 44, justifyContent: 'center' },
  seeAllText: { lineHeight: 20, color: COLORS.omnivore },
  tiles: { gap: 12, paddingHorizontal: 16 },
});
