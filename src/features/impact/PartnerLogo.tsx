/*
 * Draws a square of the given size that holds either an image or, if `path` is missing or empty,
 * an icon on a tinted ground.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { GivingIcon } from '@/components/icons/GivingIcon';
import { OptimizedImage } from '@/components/OptimizedImage';

interface Props {
  path?: string;
  /**
   * Width and height of both forms. The icon takes half of it: 24 in a square of 48.
   */
  size: number;
}

/** A partner's logo, or a common icon for those that have none. */
export const PartnerLogo = ({ path, size }: Props) =>
  path ? (
    <OptimizedImage path={path} resizeMode="contain" style={{ width: size, height: size }} />
  ) : (
    <View style={[styles.blank, { width: size, height: size }]}>
      <GivingIcon color={COLORS.tangerine.p100} height={size / 2} width={size / 2} />
    </View>
  );

const styles = StyleSheet.create({
  blank: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.tangerine.p15, borderRadius: 8 },
});
