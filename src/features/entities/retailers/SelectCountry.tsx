/*
 * Draws a pill with a pin and the name of a country, which a press can change. It keeps no state:
 * the parent passes the code and reacts to `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { PinIcon } from '@/components/icons/PinIcon';
import { anywhere } from '@/components/location/anywhere';
import { countriesObj } from '@/state/countries';

interface Props {
  /** Empty for anywhere. */
  countryCode: string;
  onPress?: () => void;
  /**
   * Colours the name and the chevron. The pin keeps its own colour.
   */
  color?: string;
  hasChevron?: boolean;
}

/**
 * One shared function, so the default for `onPress` is the same on each render.
 */
const nothing = () => {};

/** The country that a list is about. `onPress` should let somebody choose another. */
export function SelectCountry({
  countryCode,
  onPress = nothing,
  color = COLORS.tangerine.p100,
  hasChevron = false,
}: Props) {
  // An empty code gives the name for anywhere. A code that `countriesObj` does not list gives
  // undefined, and the pill then has no text.
  const name = countryCode ? countriesObj[countryCode]?.name : anywhere.name;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      <PinIcon color={COLORS.tangerine.p100} height={16} width={12} />
      <CustomText style={[styles.name, { color }]}>{name}</CustomText>
      {hasChevron && <ChevronRightIcon color={color} height={18} width={18} />}
    </Pressable>
  );
}

/**
 * The radius is half the minimum height, 44 / 2 = 22, which makes the ends round.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderColor: COLORS.liquorice.p40,
    borderRadius: 22,
    borderWidth: 1,
  },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  name: { flex: 1, fontFamily: FONTS.Montserrat[600], lineHeight: 20 },
});
