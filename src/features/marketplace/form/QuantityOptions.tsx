import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { markIn } from '@/i18n/joinWords';
import { LISTING_MAX_QUANTITY } from '@/state/reviews/salesPost';

import { DropdownQuantity } from './DropdownQuantity';

interface Props {
  quantity: number;
  setQuantity: (quantity: number) => void;
  /** Whether more than one piece can be bought. */
  hasMultipleQuantity?: boolean;
  onReviewCard?: boolean;
}

const quantities = Array.from({ length: LISTING_MAX_QUANTITY }, (_, index) => ({
  label: String(index + 1),
  value: index + 1,
}));

/** Chooses how many pieces to buy. */
export function QuantityOptions({ quantity, setQuantity, hasMultipleQuantity = false, onReviewCard = false }: Props) {
  const { t, i18n } = useTranslation('checkoutModal.summaryPage');
  if (!hasMultipleQuantity) return null;
  return (
    <View style={styles.row}>
      <CustomText style={[styles.label, onReviewCard && styles.labelOnCard]}>
        {t('quantity') + markIn(i18n.language, ': ').trimEnd()}
      </CustomText>
      <DropdownQuantity
        accessibilityLabel={t('quantity')}
        data={quantities}
        handleChange={setQuantity}
        onReviewCard={onReviewCard}
        quantity={quantity}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1 },
  labelOnCard: { fontFamily: FONTS.Montserrat[600] },
});
