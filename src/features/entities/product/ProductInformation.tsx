/*
 * Shows the facts about a product under its photos: category path, name, brand, rating, price,
 * badges and the nearest shop. Parts without data are left out, together with their separators.
 * The brand, rating and price share a line that can wrap, where each part begins with a dot. The
 * style of that line hides the dots that would come first, so no code has to know where it wraps.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Fragment } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { convertPriceToDollar } from '@/app/utils/format';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { OverallRating } from '@/components/OverallRating';
import { CarbonFootprint } from '@/features/reviews/public/CarbonFootprint';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ProductRecord } from '@/state/records/product';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { isProductVegan } from '../public/isProductVegan';
import { isProductVerifiedAndVegan } from '../public/isProductVerifiedAndVegan';
import { NearestRetailer } from './NearestRetailer';
import { useCategoryPath } from './useCategoryPath';

/**
 * No-break spaces, so that the path does not wrap between a level and the angle beside it, and the
 * gap is not collapsed.
 */
const space = '\u00A0\u00A0';

/**
 * Both the width of a dot and the distance by which the line is moved to the left. The two must
 * stay equal: a dot that starts a line then lies from -22 to 0, just outside the visible area, and
 * the text after it starts at 0.
 */
const DOT_WIDTH = 22;

/** Separates the parts of a line. */
const Dot = () => (
  <CustomText aria-hidden style={styles.dot}>
    •
  </CustomText>
);

/** The name, brand, rating and price of a product, and the nearest shop that has it. */
export function ProductInformation({ product }: { product: ProductRecord }) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const path = useCategoryPath(product);
  const { name, brand, ratings, rating, price, impact } = product;
  // Decides whether the rating is shown at all: with 0 reviews, the stars and the number are left
  // out, even if the record has a rating.
  const reviews = product.reviews ?? product.reviewsCount ?? 0;
  // An empty string stands for no price level, and leaves out the price with its dot. If there are
  // no reviews either, the whole part is dropped, so that no empty box takes part in the wrapping.
  const priceLevel = convertPriceToDollar(price?.average);

  // The brand button is drawn only if the brand has a name, so the brand is there when this runs.
  // The optional chaining is for the type, which does not know that.
  const navigateToBrand = () => {
    navigation.push('Brand', { brand, previousScreen: 'product' });
    const data = { screen: 'product', brand_id: brand?._id, brand_name: brand?.name };
    void sendEvent({ event: EVENT_NAMES.brand.tapBrand, data });
  };

  // The rating and the price are in one part, so they move to the next line together when a long
  // brand name leaves no room. The stars prefer the average in ratings and fall back to the older
  // single rating field only if that is missing.
  return (
    <View style={styles.block}>
      {path.length > 0 && (
        <CustomText style={styles.path}>
          {path.map((level, index) => (
            <Fragment key={index}>
              {index > 0 && (
                <>
                  {space}
                  <FontAwesome aria-hidden color={COLORS.darkGrey} name="angle-right" size={12} />
                  {space}
                </>
              )}
              {capitalizeString(level)}
            </Fragment>
          ))}
        </CustomText>
      )}
      <CustomText accessibilityRole="header" style={styles.name}>
        {capitalizeString(name)}
        {isProductVerifiedAndVegan(product) && (
          <>
            {'\u00A0'}
            <FontAwesome aria-hidden color={config.colors.omnivore} name="check-circle" size={14} />
          </>
        )}
      </CustomText>
      <View style={styles.line}>
        <View style={[styles.parts, Boolean(brand?.name) && styles.withBrand]}>
          {Boolean(brand?.name) && (
            <View style={styles.part}>
              <Dot />
              <Pressable accessibilityRole="button" onPress={navigateToBrand} style={styles.brand}>
                <CustomText style={styles.brandName}>{t('product.byBrand', { name: brand?.name })}</CustomText>
              </Pressable>
            </View>
          )}
          {(reviews > 0 || priceLevel !== '') && (
            <View style={styles.part}>
              {reviews > 0 && (
                <>
                  <Dot />
                  <OverallRating
                    color={COLORS.tangerine.p100}
                    overall={ratings?.average ?? rating}
                    size={15}
                    spacing={6}
                  />
                  <CustomText style={styles.reviews}>{reviews}</CustomText>
                </>
              )}
              {priceLevel !== '' && (
                <>
                  <Dot />
                  <CustomText>{priceLevel}</CustomText>
                </>
              )}
            </View>
          )}
        </View>
      </View>
      {(isProductVegan(product) || impact) && (
        <View style={styles.badges}>
          {isProductVegan(product) && (
            <OptimizedImage accessibilityLabel={t('app.vegan')} path={config.veganStampImage} style={styles.stamp} />
          )}
          <CarbonFootprint impact={impact} type="product" />
        </View>
      )}
      <NearestRetailer product={product} />
    </View>
  );
}

/**
 * The overflow of line is what cuts off the dots: without it, they would stand in the padding of
 * the block. The part is limited to the full width and the brand may shrink, so a long name wraps
 * inside its part.
 */
const styles = StyleSheet.create({
  block: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  path: { fontSize: 12, lineHeight: 18, color: COLORS.darkGrey },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 26 },
  line: { overflow: 'hidden' },
  parts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  // Cuts off the first dot of each line, beyond the left edge.
  withBrand: { marginLeft: -DOT_WIDTH },
  part: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  // Must not shrink: in browsers a long name would take its space, and start beyond the edge.
  dot: { width: DOT_WIDTH, flexShrink: 0, textAlign: 'center' },
  brand: { minHeight: 44, flexShrink: 1, justifyContent: 'center' },
  brandName: { lineHeight: 20, color: config.colors.omnivore },
  reviews: { marginLeft: 6 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  stamp: { width: 88, height: 24 },
});
