/*
 * Draws a count in a small coloured badge, placed at the parent's upper right corner. Up to 99 the
 * number itself is shown, from 100 on `99+`. Zero is drawn too, so a caller that wants no badge
 * then has to leave it out.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';

interface Props {
  count: number;
  accessibilityLabel: string;
}

/** The number of new things, on the corner of their icon. */
export const CountBadge = ({ count, accessibilityLabel }: Props) => (
  <View accessibilityLabel={accessibilityLabel} style={styles.badge}>
    <CustomText style={styles.count}>{count > 99 ? '99+' : count}</CustomText>
  </View>
);

/**
 * The radius is half the height, so the ends stay round when a longer count widens the badge
 * beyond 16 points.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 2,
    right: 2,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.strawberry.p100,
  },
  count: { fontFamily: FONTS.Montserrat[600], fontSize: 11, lineHeight: 16, color: COLORS.liquorice.p10 },
});
