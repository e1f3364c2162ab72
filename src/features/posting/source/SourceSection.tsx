import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  title: string;
  /** Shown to the right of the title. */
  control?: ReactNode;
  children: ReactNode;
}

export const SourceSection = ({ title, control, children }: Props) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <CustomText accessibilityRole="header" style={styles.title}>
        {title}
      </CustomText>
      {control}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { marginTop: 8 },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: {
    flexShrink: 1,
    fontFamily: FONTS.Montserrat[700],
    fontSize: 16,
    lineHeight: 22,
    color: COLORS.liquorice.p100,
  },
});
