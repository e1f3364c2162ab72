import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  title: string;
  leftComponent?: ReactNode;
}

/** The header of the sheet; the room on both sides keeps its title in the middle. */
export const Header = ({ title, leftComponent }: Props) => (
  <View style={styles.row}>
    <View style={styles.side}>{leftComponent}</View>
    <CustomText accessibilityRole="header" adjustsFontSizeToFit numberOfLines={1} style={styles.title}>
      {title}
    </CustomText>
    <View style={styles.side} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', height: 48, paddingVertical: 4 },
  side: { width: 72, alignItems: 'center' },
  title: {
    flex: 1,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 24,
    lineHeight: 32,
    textAlign: 'center',
    color: COLORS.black,
  },
});
