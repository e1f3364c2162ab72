import { View } from 'react-native';

import { useTranslation } from '@/i18n/i18n';

import { DeliveryOption } from './DeliveryOption';
import type { FormProps } from './formProps';
import { FormSection } from './FormSection';

/** Pickup, within the country, abroad, and a way of the seller's own. */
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
