import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The white card on which flash messages draw their content in one row. */
export const BannerCard = ({ style, children }: Props) => <View style={[styles.card, style]}>{children}</View>;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 8,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p40,
    borderRadius: 5,
    borderWidth: 1,
  },
});
