/*
 * Shows one shop that sells the product, with its address and distance, above a link to the page
 * with all of them. The outlets come from useOutletsNearby, and a press on the shop goes through
 * openOutlet. While the answer is awaited, an empty block holds the place.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ProductRecord } from '@/state/records/product';
import type { RetailerOutletRecord } from '@/state/records/retailer';

import { inKilometres, openOutlet } from '../retailers/outlet';
import { shortened } from '../retailers/shortened';
import { useOutletsNearby } from '../retailers/useOutletsNearby';

/** The nearest shop that has a product, and a link to the others. Shows nothing if no shop is known. */
export function NearestRetailer({ product: { name, slugId } }: { product: ProductRecord }) {
  const { t } = useTranslation('product');
  const navigation = useAppNavigation();
  // Takes just the first outlet, which is undefined when the list is empty.
  const {
    outlets: [outlet],
    isAwaited,
  } = useOutletsNearby(slugId, 1);
  // Once nothing is awaited any more and there is still no outlet, this returns false, which
  // renders nothing, and the reserved space goes away.
  if (!outlet) return isAwaited && <View style={styles.block} />;

  const seeAllRetailers = () => navigation.push('WhereToBuy', { productName: name, slugId });
  return (
    <View style={styles.block}>
      <Outlet outlet={outlet} />
      <Pressable accessibilityRole="button" onPress={seeAllRetailers} style={styles.all}>
        <CustomText style={styles.allText}>{t('seeAllRetailers')}</CustomText>
      </Pressable>
    </View>
  );
}

function Outlet({ outlet }: { outlet: RetailerOutletRecord }) {
  const { t } = useTranslation('product');
  const [open] = useOnePress(() => openOutlet(outlet));
  const { name, address = '', distance } = outlet;

  // Compares with undefined because a distance of 0 is a real one and must still be shown.
  const distanceText = distance === undefined ? '' : t('kmAway', { km: inKilometres(distance) });
  // Empty parts are dropped before joining, so the bullet appears only between an address and a
  // distance, never beside a single one.
  const details = [shortened(address, 30), distanceText].filter(Boolean).join(' • ');

  return (
    <Pressable accessibilityRole="button" onPress={open} style={styles.outlet}>
      <CustomText style={styles.name}>{t('availableAt', { name })}</CustomText>
      {details !== '' && <CustomText style={styles.details}>{details}</CustomText>}
    </Pressable>
  );
}

/**
 * The 96 of the block is the sum of its contents: 8 and 44 for the outlet, and 44 for the link.
 * Change them together, or the page will jump when the shop arrives.
 */
const styles = StyleSheet.create({
  // Takes the same height before the shop is known, so that the buttons below do not move.
  block: { minHeight: 96, marginBottom: -8 },
  outlet: { minHeight: 44, justifyContent: 'center', marginTop: 8 },
  name: { fontFamily: FONTS.Montserrat[600], lineHeight: 20 },
  details: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
  all: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  allText: { lineHeight: 20, color: COLORS.omnivore },
});
