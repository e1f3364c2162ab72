/*
 * Binds a text field to the pickup place of one delivery option and counts its characters below.
 */
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

import type { DeliveryOptionProps } from './DeliveryOption';
import { TextField } from './TextField';

/**
 * Used for both the limit of the input and the counter, so the two agree: a text of 7 characters
 * shows 7/60.
 */
const MAX_LENGTH = 60;

/** Where the buyer picks the item up. */
export function DeliveryLocation({ form, index }: DeliveryOptionProps) {
  const { t } = useTranslation('salesPost');
  const { field } = useController({ control: form.control, name: `deliveryOptions.${index}.location` });
  // The location may be undefined in the form. The default keeps `value.length` from throwing and
  // gives the field a string from the start.
  const { value = '' } = field;
  return (
    <View style={styles.block}>
      <TextField
        accessibilityLabel={t('placeholderDeliveryLocation')}
        autoFocus
        inheritedRef={field.ref}
        maxLength={MAX_LENGTH}
        onBlur={field.onBlur}
        onChangeText={field.onChange}
        placeholder={t('placeholderDeliveryLocation')}
        value={value}
      />
      <CustomText style={styles.count}>{`${value.length}/${MAX_LENGTH}`}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginLeft: 32 },
  count: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: COLORS.liquorice.p80 },
});
