/*
 * Turns the delivery options of a listing into one line with a truck icon. `textKey` picks the
 * translation key, and the component renders nothing when there is no key, which is also the
 * result for a missing or empty list.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { TruckIcon } from '@/components/icons/TruckIcon';
import { useTranslation } from '@/i18n/i18n';
import type { DeliveryOption } from '@/state/records/marketplace';

/** The `order` of the option for delivery to other countries. */
const ABROAD = 2;

/**
 * Options that are not ticked are ignored. One ticked option is enough for each of the two facts,
 * and they may come from different options: a free one with `order` 0 and another with `order` 2
 * give `freeDeliveryAndShipsGlobally`. Paid delivery without the option for abroad gives no text.
 */
function textKey(delivery: DeliveryOption[]) {
  const offered = delivery.filter(({ checked }) => checked);
  const isFree = offered.some(({ hasFreeDelivery }) => hasFreeDelivery);
  const isWorldwide = offered.some(({ order }) => order === ABROAD);
  if (isFree) return isWorldwide ? 'freeDeliveryAndShipsGlobally' : 'freeDelivery';
  return isWorldwide ? 'deliveryAndShipsGlobally' : undefined;
}

/** Says whether delivery is free, and whether it is worldwide. */
export function FreeDeliveryLabel({ delivery = [] }: { delivery?: DeliveryOption[] }) {
  const { t } = useTranslation('salesPost.quantityOptions');
  const key = textKey(delivery);
  if (!key) return null;
  return (
    <View style={styles.row}>
      <TruckIcon aria-hidden color={COLORS.liquorice.p100} size={20} />
      <CustomText style={styles.text}>{t(key)}</CustomText>
    </View>
  );
}

const rule = { borderColor: COLORS.liquorice.p40, borderTopWidth: 1, borderBottomWidth: 1 };

const styles = StyleSheet.create({
  row: { ...rule, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  text: { flex: 1, lineHeight: 20 },
});
