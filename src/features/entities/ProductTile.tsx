/*
 * Draws one product as a pressable tile that also reports its impressions. The props split in two:
 * some shape the tile, and the rest form the context of the row, which goes to the impression
 * target and to the opening of the page. A press builds the target page from the product and that
 * context, and hands it to the opener from `useOpenPage`. Gaps in the record are bridged: without
 * a photo there is a grey picture, without a diet that line is left out, and without a number of
 * reviews a 0 is shown.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { memo } from 'react';
import { Dimensions, Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { OverallRating } from '@/components/OverallRating';
import { Picture } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';
import type { ProductRecord } from '@/state/records/product';
import { impressionTypes } from '@/tracking/impressions';
import { SignalImpressionTarget } from '@/tracking/SignalImpressionTarget';

import { isProductVerifiedAndVegan } from './public/isProductVerifiedAndVegan';
import { pageOf } from './public/rowCard/pageOf';
import { type RowContext, useOpenPage } from './public/rowCard/rowTap';

/** The width of a tile in two columns. Read once, so that all tiles of a grid are equally wide. */
const columnWidth = Dimensions.get('window').width * 0.45;

interface Props extends RowContext {
  product: ProductRecord;
  /**
   * Even when this is true, the line appears only if the record has a brand with a name.
   */
  showBrand?: boolean;
  /** The size of the photo; the tile is as wide. */
  width?: number;
  /**
   * Falls back to the width, which makes the photo square.
   */
  height?: number;
}

/** A product in a grid or a row: its photo, name and rating. */
export const ProductTile = memo(function ProductTile(props: Props) {
  // Defaults are worked out from left to right, so `height = width` already sees the default
  // width. With neither given, a window 400 wide yields a photo of 180 by 180. Whatever is not
  // named here ends up in `context`, so a new prop that only concerns the look has to be taken out
  // by name as well.
  const { product, showBrand = false, width = columnWidth, height = width, ...context } = props;
  const { t } = useTranslation('app');
  const openPage = useOpenPage(context);
  // Score and number of reviews can each come from two fields: `ratings.average` before `rating`,
  // and `reviews` before `reviewsCount`. As `??` skips only null and undefined, `reviews: 0`
  // beside `reviewsCount: 5` shows 0.
  const { _id, name, image, brand, vegType, ratings, rating, reviews, reviewsCount } = product;
  // The image is either the path itself or an object that holds it. Null and undefined both end as
  // undefined here, which selects the grey picture.
  const path = typeof image === 'string' ? image : image?.path;
  const photo = { width, height };

  return (
    <SignalImpressionTarget
      entityId={_id}
      entityType={impressionTypes.product}
      payload={{ index: context.index }}
      screen={context.screen}
    >
      <Pressable
        accessibilityRole="button"
        onPress={() => openPage(pageOf.product(product, context))}
        style={({ pressed }) => [styles.tile, { width }, pressed && styles.pressed]}
      >
        <View aria-hidden style={photo}>
          {path ? (
            <OptimizedImage path={path} style={photo} />
          ) : (
            <Picture name="bg_grey" resizeMode="cover" style={photo} />
          )}
        </View>
        <View style={styles.lines}>
          <CustomText numberOfLines={2} style={styles.name}>
            {isProductVerifiedAndVegan(product) && (
              <>
                <FontAwesome aria-hidden color={config.colors.omnivore} name="check-circle" size={14} />{' '}
              </>
            )}
            {capitalizeString(name)}
          </CustomText>
          {showBrand && Boolean(brand?.name) && (
            <CustomText numberOfLines={1} style={styles.brand}>
              {capitalizeString(brand?.name)}
            </CustomText>
          )}
          {vegType && (
            <CustomText numberOfLines={1} style={[styles.diet, vegType === 'vegan' && styles.vegan]}>
              {t(vegType).toUpperCase()}
            </CustomText>
          )}
          <View style={styles.rating}>
            <OverallRating compact overall={ratings?.average ?? rating} size={12} />
            <CustomText style={styles.count}>{`\u00A0${reviews ?? reviewsCount ?? 0}`}</CustomText>
          </View>
        </View>
      </Pressable>
    </SignalImpressionTarget>
  );
});

/**
 * `vegan` follows `diet` in the style array, so its colour wins; other diets keep the brand
 * colour.
 */
const styles = StyleSheet.create({
  // As high as the highest tile beside it.
  tile: { flexGrow: 1, backgroundColor: COLORS.veryLightGrey },
  pressed: { opacity: 0.8 },
  lines: { gap: 2, padding: 8 },
  name: { fontFamily: FONTS.Montserrat[600], lineHeight: 19 },
  brand: { fontSize: 12, lineHeight: 17, color: COLORS.darkGrey },
  diet: { fontSize: 12, lineHeight: 17, color: config.colors.brand },
  vegan: { color: config.colors.vegan },
  rating: { flexDirection: 'row', alignItems: 'center' },
  count: { fontSize: 12, lineHeight: 17 },
});
