/*
 * Shows an icon and one line of text in the same colour: the given amount, or a translated word
 * for a donation when there is none.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  /** The price. Without one, buyers give what they like. */
  amount?: string;
  /**
   * Applied after the label's own text style, so it wins where both set a property. `PriceLabel`
   * passes a font size this way and keeps the colour.
   */
  style?: StyleProp<TextStyle>;
}

/** The price of a charity's listing, with an icon. */
export function DonationLabel({ amount, style }: Props) {
  const { t } = useTranslation('marketplace');
  return (
    <View style={styles.row}>
      <MaterialIcon
        aria-hidden
        color={COLORS.tangerine.p100}
        name="volunteer-activism"
        size={20}
        testID="donationIcon"
      />
      <CustomText style={[styles.text, style]}>{amount ?? t('donation')}</CustomText>
    </View>
  );
}

/**
 * `flexShrink` keeps a long price within the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p100 },
});
