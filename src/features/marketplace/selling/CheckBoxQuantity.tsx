/*
 * Binds a dropdown to `freeDeliveryQuantity` of one delivery option. The first choice is null, for
 * no free delivery, and the others are the quantities from 2 up to the maximum.
 */
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { type Translate, useTranslation } from '@/i18n/i18n';
import { LISTING_MAX_QUANTITY } from '@/state/reviews/salesPost';

import { DropdownQuantity } from '../form/DropdownQuantity';
import type { DeliveryOptionProps } from './DeliveryOption';

/**
 * With a maximum of 5, the length is 4 and the indexes 0 to 3 become 2, 3, 4 and 5.
 */
const quantities = Array.from({ length: LISTING_MAX_QUANTITY - 1 }, (_, index) => index + 2);

/**
 * Built from `t`, so the labels follow the language. Just the highest quantity gets the 'atMax'
 * text.
 */
const choices = (t: Translate) => [
  { value: null, label: t('salesPost.deliveryOptions.noFreeDelivery') },
  ...quantities.map((value) => ({
    value,
    label: t(`salesPost.deliveryOptions.freeFor.${value === LISTING_MAX_QUANTITY ? 'atMax' : 'lessThanMax'}`, {
      value,
    }),
  })),
];

/** Chooses how many pieces somebody has to buy for free delivery. */
export function CheckBoxQuantity({ form, index }: DeliveryOptionProps) {
  const { t } = useTranslation();
  // The form may hold null, but the dropdown's `quantity` gets undefined in its place.
  const { field } = useController({ control: form.control, name: `deliveryOptions.${index}.freeDeliveryQuantity` });
  const label = t('salesPost.deliveryOptions.placeholder');
  return (
    <View style={styles.block}>
      <DropdownQuantity<number | null>
        accessibilityLabel={label}
        data={choices(t)}
        handleChange={field.onChange}
        isFullWidth
        placeholder={label}
        quantity={field.value ?? undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { marginLeft: 32, marginBottom: 8 } });
