/*
 * Lays out the name of an outlet, its address if there is one, and a chevron in a white box. It
 * has no press handler of its own.
 */
import { Dimensions, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';

interface Props {
  name: string;
  /**
   * Missing or empty, it leaves out the second text. Boolean() matters for an empty string, which
   * would otherwise be put straight into a View.
   */
  address?: string;
}

/** The callout of a pressed pin. A press on the callout opens the page of the restaurant. */
export const OutletCallout = ({ name, address }: Props) => (
  <View style={styles.box}>
    <View style={styles.words}>
      <CustomText numberOfLines={2} style={styles.name}>
        {name}
      </CustomText>
      {Boolean(address) && <CustomText numberOfLines={2}>{address}</CustomText>}
    </View>
    <ChevronRightIcon color={COLORS.darkGrey} height={20} width={20} />
  </View>
);

/**
 * The window is measured once, when the module loads: at a width of 400 the box grows to at most
 * 320.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 70,
    maxWidth: Dimensions.get('window').width * 0.8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    backgroundColor: COLORS.white,
    borderRadius: 4,
  },
  words: { flexShrink: 1, gap: 2 },
  name: { fontFamily: FONTS.Montserrat[600] },
});
