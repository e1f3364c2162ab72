import { View } from 'react-native';

import { useTranslation } from '@/i18n/i18n';

import { DeliveryOption } from './DeliveryOption';
import type { FormProps } from './formProps';
import { FormSection } from './FormSection';

/** Pickup, domestic delivery, international delivery, and an option that the seller names. */
const optionIndexes = [0, 1, 2, 3];

/** The delivery options of the seller. The form always holds all four, in this order. */
export function DeliveryOptions({ form }: FormProps) {
  const { t } = useTranslation('salesPost.deliveryOptions');
  return (
    <FormSection label={t('delivery')}>
      <View>
        {optionIndexes.map((index) => (
          <DeliveryOption form={form} index={index} key={index} />
        ))}
      </View>
    </FormSection>
  );
}
