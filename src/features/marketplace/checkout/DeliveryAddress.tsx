import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import type { BuyerAddress } from '@/state/records/marketplace';

import { InputError } from '../form/InputError';
import { addressFields } from './buyerDeliveryAddressSchema';

interface Props {
  /** Absent while no address is known that suits the chosen delivery option. */
  address?: Partial<BuyerAddress>;
  displayAddressError: boolean;
  /** Opens the address form. */
  slideIn: () => void;
}

export function DeliveryAddress({ address, displayAddressError, slideIn }: Props) {
  const { t } = useTranslation('checkoutModal.summaryPage');
  const lines = addressFields.flatMap((field) => address?.[field] || []);
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <CustomText accessibilityRole="header" style={styles.label}>
          {t('deliveryAddress')}
        </CustomText>
        <Button onPress={slideIn} size="small" text={t(address ? 'edit' : 'addAddress')} type="secondary" />
      </View>
      {displayAddressError && !address && <InputError text={t('requiredAddressError')} />}
      {lines.length > 0 && <CustomText style={styles.address}>{lines.join('\n')}</CustomText>}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], lineHeight: 20 },
  address: { lineHeight: 22 },
});
