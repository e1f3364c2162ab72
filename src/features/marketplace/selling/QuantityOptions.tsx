/*
 * Binds one checkbox to the form value `hasMultipleQuantity`. While it is ticked, a hint below it
 * tells the largest quantity that a listing may have.
 */
import { useController } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { LISTING_MAX_QUANTITY } from '@/state/reviews/salesPost';

import { CheckboxInput } from './CheckboxInput';
import type { FormProps } from './formProps';
import { FormSection } from './FormSection';

/** Whether there is more than one to sell. */
export function QuantityOptions({ form }: FormProps) {
  const { t } = useTranslation('salesPost.quantityOptions');
  // The form holds the state: a press writes the opposite of the current value, and the new value
  // comes back through `field`, which redraws the box and shows or hides the hint.
  const { field } = useController({ control: form.control, name: 'hasMultipleQuantity' });
  return (
    <FormSection label={t('title')}>
      <CheckboxInput isChecked={field.value} label={t('multipleQuantity')} onPress={() => field.onChange(!field.value)}>
        {field.value && (
          <CustomText style={styles.help}>
            {t('multipleQuantityHelperText', { quantity: LISTING_MAX_QUANTITY })}
          </CustomText>
        )}
      </CheckboxInput>
    </FormSection>
  );
}

const styles = StyleSheet.create({ help: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 } });
