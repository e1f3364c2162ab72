/*
 * Draws the text lines of a listing from its sales record. The price amount picks the label: the
 * donation label for '0', the price label for any other amount that is not empty, and neither when
 * the price is missing.
 */
import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import type { ReviewEntry } from '@/state/reviews/all';

import { DonationLabel } from '../listing/DonationLabel';
import { FreeDeliveryLabel } from '../listing/FreeDeliveryLabel';
import { PriceLabel } from '../listing/PriceLabel';

interface Props {
  listing: ReviewEntry;
  /** The title, translated if the reader has asked for it. */
  title: string;
}

/** The title, price and delivery of a listing. */
export function SalesPostInfo({ listing: { sales, user }, title }: Props) {
  // An entry without `sales` gives three undefined values instead of an error. Amounts are
  // strings, so '0' is truthy and has to be excluded by name before the price label is drawn.
  const { price, impact, delivery } = sales ?? {};
  return (
    <View style={styles.lines}>
      {title !== '' && (
        <CustomText numberOfLines={2} style={styles.title}>
          {title}
        </CustomText>
      )}
      {price?.amount === '0' && <DonationLabel />}
      {price?.amount && price.amount !== '0' && (
        <PriceLabel {...price} impactPercentage={impact?.percentage} isNPO={user?.partner != null} />
      )}
      <FreeDeliveryLabel delivery={delivery} />
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 6 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
});
