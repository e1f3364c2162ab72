/*
 * Binds a text field to the title of one delivery option. `DeliveryOption` mounts it when an
 * option with an editable title is ticked, so it takes the focus at once and selects the present
 * name, which the first typed letter replaces.
 */
import { useController } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { useTranslation } from '@/i18n/i18n';

import type { DeliveryOptionProps } from './DeliveryOption';
import { TextField } from './TextField';

/** The name of the seller's own delivery option. */
export function DeliveryTitle({ form, index }: DeliveryOptionProps) {
  const { t } = useTranslation('salesPost');
  const { field } = useController({ control: form.control, name: `deliveryOptions.${index}.title` });
  return (
    <TextField
      accessibilityLabel={t('placeholderDeliveryTitle')}
      autoFocus
      inheritedRef={field.ref}
      onBlur={field.onBlur}
      onChangeText={field.onChange}
      placeholder={t('placeholderDeliveryTitle')}
      selectTextOnFocus
      style={styles.field}
      value={field.value}
    />
  );
}

/**
 * Below a width of 120 the field moves to another line of the wrapping row.
 */
const styles = StyleSheet.create({ field: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 120 } });
