/*
 * Draws a pressable row with a pin and a country's name, and reports the country's code when
 * pressed. The chooser uses it both for the current choice, which is highlighted and marked as
 * selected, and for the countries to change to. The current row can be pressed too and then
 * reports its own code. The chooser's tests cut the name out of the accessibility label by length,
 * so its wording must change together with them.
 */
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import type { CountryRecord } from '@/state/records/location';

import { CustomText } from '../CustomText';
import { PinIcon } from '../icons/PinIcon';
import { toggleState } from '../toggleState';

interface Props {
  country: CountryRecord;
  /**
   * Receives the code alone, which is empty for "Anywhere"; `ChangeLocation` adds its `key` before
   * passing the choice on.
   */
  changeCountryCode: (choice: { countryCode: string }) => void;
  /** Whether this country is already the chosen one, and not one to change to. */
  isOriginal?: boolean;
}

/** One row of the country chooser. */
export const CountrySelect = ({ country: { code, name }, changeCountryCode, isOriginal = false }: Props) => (
  <Pressable
    {...toggleState(isOriginal)}
    accessibilityLabel={`change country to ${name}`}
    accessibilityRole="button"
    onPress={() => changeCountryCode({ countryCode: code })}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <PinIcon
      color={isOriginal ? COLORS.tangerine.p100 : COLORS.liquorice.p60}
      height={16}
      style={styles.marker}
      width={12}
    />
    <CustomText numberOfLines={1} style={[styles.name, isOriginal && styles.currentName]}>
      {name}
    </CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  marker: { width: 20, marginRight: 12, textAlign: 'center' },
  name: { flex: 1, fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
  currentName: { fontFamily: FONTS.Montserrat[600] },
});
