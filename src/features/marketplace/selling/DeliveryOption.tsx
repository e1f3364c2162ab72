import { useController, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { useTranslation } from '@/i18n/i18n';
import type { DeliveryOption as Option } from '@/state/records/marketplace';

import { FormInputError } from '../form/FormInputError';
import { getDeliveryOptionTitle } from '../form/getDeliveryOptionTitle';
import { PriceInput } from '../form/PriceInput';
import { CheckboxInput } from './CheckboxInput';
import { CheckBoxQuantity } from './CheckBoxQuantity';
import { DeliveryLocation } from './DeliveryLocation';
import { DeliveryTitle } from './DeliveryTitle';
import type { FormProps } from './formProps';

export interface DeliveryOptionProps extends FormProps {
  /** The index in `deliveryOptions`. */
  index: number;
}

/** One way of delivery: whether it is offered, and what it costs then. */
export function DeliveryOption({ form, index }: DeliveryOptionProps) {
  const { t } = useTranslation();
  const { control } = form;
  const { field } = useController({ control, name: `deliveryOptions.${index}.checked` });
  const [option, hasMultipleQuantity] = useWatch({
    control,
    name: [`deliveryOptions.${index}`, 'hasMultipleQuantity'],
  });
  const { title, price, editable = [] }: Option = option;
  const isOffered = field.value;
  const isPickup = index === 0;
  /** Whether the field for this part is shown: only a ticked option has fields. */
  const canEdit = (part: 'location' | 'price' | 'title') => isOffered && editable.includes(part);

  const toggle = () => {
    // Unticking the seller's own option resets its name.
    if (canEdit('title')) form.setValue(`deliveryOptions.${index}.title`, t('salesPost.custom'));
    field.onChange(!isOffered);
  };
  return (
    <View>
      <View style={styles.row}>
        <View style={!canEdit('title') && styles.label}>
          <CheckboxInput
            isChecked={isOffered}
            label={getDeliveryOptionTitle(t, title)}
            onPress={toggle}
            showLabel={!canEdit('title')}
          />
        </View>
        {canEdit('title') && <DeliveryTitle form={form} index={index} />}
        {canEdit('price') && (
          // The option has its own currency, which may differ from the viewer's.
          <PriceInput currency={price.currency} fieldKey={`deliveryOptions.${index}.price`} form={form} />
        )}
      </View>
      <FormInputError form={form} name={`deliveryOptions.${index}.price`} style={styles.error} />
      <FormInputError form={form} name={`deliveryOptions.${index}.title`} style={styles.error} />
      {canEdit('location') && <DeliveryLocation form={form} index={index} />}
      {!isPickup && isOffered && hasMultipleQuantity && Number(price.amount) > 0 && (
        <CheckBoxQuantity form={form} index={index} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // On narrow phones the price goes below its label.
  row: {
    minHeight: 52,
    paddingVertical: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 8,
    rowGap: 4,
  },
  label: { minWidth: 150, flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  error: { textAlign: 'right' },
});
