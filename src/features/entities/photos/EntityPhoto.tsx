/*
 * Draws a square of the given width with either a zoomable photo or a placeholder icon in the
 * middle. It is memoized, so a parent can render again without redrawing photos whose props are
 * the same.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Picture } from '@/components/Picture';
import { ZoomableImage } from '@/components/ZoomableImage';

interface Props {
  /**
   * An empty path counts as none and gives the placeholder.
   */
  path?: string;
  /**
   * Also the key of the icon's style below, so a new name needs a style of that name.
   */
  placeholder: 'icon_dish_white' | 'icon_product_white';
  /** The side of the square. */
  width: number;
}

/** A photo that is fitted into a square, not cropped. */
export const EntityPhoto = memo(function EntityPhoto({ path, placeholder, width }: Props) {
  return (
    <View style={[styles.square, { width, height: width }]}>
      {path ? (
        <ZoomableImage path={path} resizeMode="contain" style={{ width, height: width }} />
      ) : (
        <Picture name={placeholder} style={styles[placeholder]} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: COLORS.liquorice.p40 },
  icon_dish_white: { width: '60%', height: '60%' },
  icon_product_white: { width: '65%', height: '54%' },
});
