/*
 * Draws one outlet as a card with its logo, name, address and distance, and passes a press on to
 * `openOutlet`. Address and distance are left out if they are missing, and a picture on a round
 * ground takes the place of a missing logo.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { PinIcon } from '@/components/icons/PinIcon';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Picture } from '@/components/Picture';
import { useOnePress } from '@/components/useOnePress';
import type { RetailerOutletRecord } from '@/state/records/retailer';

import { inKilometres, openOutlet } from './outlet';

/**
 * Side of the square logo. Half of it is the radius that turns the ground into a circle.
 */
const LOGO = 62;

/** A shop nearby. A press shows it in the phone's map apps. */
export function RetailerDetails({ retailer }: { retailer: RetailerOutletRecord }) {
  // `distance` is compared with undefined further down, so a shop at distance 0 still shows "0km".
  // A distance of 2.499 is rounded to 2.5.
  const { name, address, retailerLogo, distance } = retailer;
  // `openOutlet` does nothing for a shop without a position and swallows errors of the map apps,
  // so a press can end without any visible effect.
  const [open] = useOnePress(() => openOutlet(retailer));

  return (
    <Pressable
      accessibilityRole="button"
      onPress={open}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View aria-hidden style={[styles.logo, !retailerLogo && styles.ground]}>
        {retailerLogo ? (
          <OptimizedImage path={retailerLogo} resizeMode="contain" style={styles.logo} />
        ) : (
          <Picture name="icon_brand_white" style={styles.noLogo} />
        )}
      </View>
      <View style={styles.words}>
        <CustomText style={styles.name}>{name}</CustomText>
        {Boolean(address) && <CustomText style={styles.address}>{address}</CustomText>}
      </View>
      {distance !== undefined && (
        <View style={styles.distance}>
          <PinIcon color={COLORS.tangerine.p100} height={16} width={12} />
          <CustomText style={styles.distanceText}>{`${inKilometres(distance)}km`}</CustomText>
        </View>
      )}
    </Pressable>
  );
}

/**
 * The minimum height of a card is the logo plus the padding above and below: 62 + 2 × 9 = 80. A
 * card without an address is therefore as high as one with a logo needs, and longer texts can make
 * it grow.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginVertical: 6,
    padding: 9,
    backgroundColor: COLORS.white,
    borderRadius: 4,
    boxShadow: '0 1px 4px rgba(33, 33, 33, 0.16)',
  },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  logo: { width: LOGO, height: LOGO },
  ground: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.liquorice.p50,
    borderRadius: LOGO / 2,
  },
  noLogo: { width: 36, height: 36 },
  words: { flex: 1, gap: 2 },
  name: { fontFamily: FONTS.Montserrat[600], lineHeight: 19 },
  address: { fontSize: 12, lineHeight: 17, color: COLORS.liquorice.p70 },
  distance: { alignItems: 'center', gap: 4 },
  distanceText: { fontSize: 12, lineHeight: 17 },
});
