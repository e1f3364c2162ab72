import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import type { DeliveryOption } from '@/state/records/marketplace';

import { getDeliveryOptionTitle } from '../form/getDeliveryOptionTitle';
import { requiresDelivery } from './delivery';
import { DeliveryPrice } from './DeliveryPrice';

interface Props {
  options: readonly DeliveryOption[];
  chosen?: DeliveryOption;
  /** Called with the `order` of an option, which serves as its id. */
  choose: (optionId: number) => void;
}

/** The buyer's choice among the seller's delivery options. */
export const DeliveryOptions = ({ options, chosen, choose }: Props) => (
  <View accessibilityRole="radiogroup">
    {options.map((option) => (
      <OptionRow isChosen={option === chosen} key={option.order} onPress={() => choose(option.order)} option={option} />
    ))}
  </View>
);

interface RowProps {
  option: DeliveryOption;
  isChosen: boolean;
  onPress: () => void;
}

function OptionRow({ option, isChosen, onPress }: RowProps) {
  const { t } = useTranslation();
  const { title, location, price, hasFreeDelivery, freeDeliveryQuantity: quantity } = option;
  const showsLocation = !requiresDelivery(option) && Boolean(location);
  const canBecomeFree = hasFreeDelivery && Boolean(quantity) && Number(price.amount) !== 0;
  return (
    <Pressable accessibilityRole="radio" aria-checked={isChosen} onPress={onPress} style={styles.row}>
      <View style={[styles.mark, isChosen && styles.chosenMark]}>{isChosen && <View style={styles.dot} />}</View>
      <View style={styles.words}>
        <CustomText style={styles.title}>{getDeliveryOptionTitle(t, title)}</CustomText>
        {showsLocation && <CustomText style={styles.hint}>{location}</CustomText>}
        {canBecomeFree && (
          <CustomText style={styles.hint}>{t('checkoutModal.summaryPage.freeDelivery', { quantity })}</CustomText>
        )}
      </View>
      <DeliveryPrice price={price} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingVertical: 12 },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: COLORS.liquorice.p70,
    borderRadius: 10,
    borderWidth: 2,
  },
  chosenMark: { borderColor: COLORS.tangerine.p100 },
  dot: { width: 10, height: 10, backgroundColor: COLORS.tangerine.p100, borderRadius: 5 },
  words: { flex: 1, gap: 2 },
  title: { lineHeight: 20 },
  hint: { fontSize: 13, lineHeight: 18, color: COLORS.liquorice.p80 },
});
