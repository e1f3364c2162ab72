/*
 * Renders the price section of the listing form: an editable price with its error message, or for
 * a fundraiser a plain sentence in its place. The currency is read from the form's own `price`, so
 * the field shows the one that belongs to the amount, even where the viewer uses another.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

import { FormInputError } from '../form/FormInputError';
import { PriceInput } from '../form/PriceInput';
import type { FormProps } from './formProps';
import { FormSection } from './FormSection';

/** The price of one piece. Fundraisers accept any amount. */
export function ListingPrice({ form, isDonation }: FormProps & { isDonation: boolean }) {
  const { t } = useTranslation('salesPost');
  const { currency } = useWatch({ control: form.control, name: 'price' });
  // Must stay below the hooks, since React needs the same hooks in each render.
  if (isDonation) {
    return (
      <FormSection label={t('amount')}>
        <CustomText style={styles.text}>{t('anyAmount')}</CustomText>
      </FormSection>
    );
  }
  return (
    <FormSection label={t('price')}>
      <View style={styles.input}>
        <PriceInput currency={currency} fieldKey="price" form={form} />
      </View>
      <FormInputError form={form} name="price" />
    </FormSection>
  );
}

const styles = StyleSheet.create({
  text: { lineHeight: 20 },
  // Only as wide as the price field inside.
  input: { alignSelf: 'flex-start' },
});
