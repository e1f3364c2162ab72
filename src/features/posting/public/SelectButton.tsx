/*
 * Draws a pressable card with an icon on the left and a name above an explanation on the right. It
 * holds no state: the caller supplies the words and the icon, and learns of a press through
 * `handlePress`.
 */
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import type { IconProps } from '@/components/icons/iconProps';

interface Props {
  /**
   * Not shown on the card. It builds the accessibility label and the test ID: "Dish" gives "Select
   * Dish" and "create-dish".
   */
  type: string;
  name: string;
  explanation: string;
  Icon: ComponentType<IconProps>;
  handlePress: () => void;
}

/** A card for one of the things that can be posted. */
export const SelectButton = ({ type, name, explanation, Icon, handlePress }: Props) => (
  <Pressable accessibilityLabel={`Select ${type}`} accessibilityRole="button" onPress={handlePress}>
    <View style={styles.card} testID={`create-${type.toLowerCase()}`}>
      <Icon color={COLORS.tangerine.p100} height={40} width={40} />
      <View style={styles.words}>
        <CustomText style={styles.name}>{name}</CustomText>
        <CustomText style={styles.explanation}>{explanation}</CustomText>
      </View>
    </View>
  </Pressable>
);

/**
 * `words` takes the width that the icon leaves, so a long explanation wraps inside the card.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    marginTop: 16,
    paddingHorizontal: 28,
    paddingVertical: 16,
    backgroundColor: COLORS.white,
    borderRadius: 4,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.15)',
  },
  words: { flex: 1 },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 26, color: COLORS.liquorice.p100 },
  explanation: { lineHeight: 20, color: COLORS.liquorice.p70 },
});
