/*
 * Draws a banner across the full width at a fixed ratio, so a width of 410 gives a height of 180.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Picture } from '@/components/Picture';
import type { PictureReference } from '@/state/records/image';

/** The banner of a restaurant, which is shown in place of the map. */
export function RestaurantBanner({ banner }: { banner: PictureReference }) {
  // A banner is either the path itself or a record that holds it. Without a path, a bundled grey
  // picture takes the same space.
  const path = typeof banner === 'string' ? banner : banner.path;
  if (!path) return <Picture name="bg_grey" resizeMode="cover" style={styles.banner} />;
  return <OptimizedImage path={path} style={styles.banner} />;
}

const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: 820 / 360, backgroundColor: COLORS.liquorice.p30 },
});
