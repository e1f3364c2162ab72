/*
 * Draws one square of a photo grid in one of three ways: the first photo of the review, an icon if
 * there is a type but no photo, or a bare grey square if there is neither. Without a review the
 * tile is disabled and hidden from screen readers, which makes it usable as a skeleton.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Picture } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';
import type { ReviewRecord } from '@/state/records/review';

interface Props {
  /** Undefined for a placeholder. */
  review?: Partial<ReviewRecord>;
  /**
   * Width and height of the tile. The icon takes 70 percent of it: 70 for a side of 100.
   */
  side: number;
  onPress?: () => void;
}

/** The photo of a review, which opens it. */
export const ReviewTile = memo(function ReviewTile({ review, side, onPress }: Props) {
  const { t } = useTranslation('app');
  const square = { width: side, height: side };
  const path = review?.images?.[0]?.path;
  // Any type but 'dish' takes the product icon, 'general' included.
  const placeholder = review?.type === 'dish' ? 'icon_dish_white' : 'icon_product_white';
  return (
    <Pressable
      accessibilityLabel={review?.dish?.name ?? review?.product?.name ?? t('review')}
      accessibilityRole="imagebutton"
      aria-hidden={!review}
      disabled={!review}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, square, pressed && styles.pressed]}
    >
      {path ? (
        <OptimizedImage aria-hidden path={path} recyclingKey={path} style={square} />
      ) : (
        review?.type && <Picture name={placeholder} style={{ width: side * 0.7, height: side * 0.7 }} />
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: COLORS.liquorice.p30 },
  pressed: { opacity: 0.8 },
});
