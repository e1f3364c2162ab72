import type { Ref } from 'react';
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { PlainTextInput } from '@/features/tagging/public/PlainTextInput';
import { useTranslation } from '@/i18n/i18n';
import type { ColouredInputHandle } from '@/platform/colouredInput.types';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';

import type { FormProps } from './formProps';
import { FormSection } from './FormSection';

interface Props extends FormProps {
  isDonation: boolean;
  handle: Ref<ColouredInputHandle>;
  /** The id of the suggestions for the word that is being typed. */
  offers: string;
  /** There is no room for more than two lines. */
  isLow: boolean;
}

/** The description of a listing. The draft holds the hashtag or user name that is being typed. */
export function DescriptionInput({ form, isDonation, handle, offers, isLow }: Props) {
  const { t } = useTranslation('salesPost');
  const dispatch = useAppDispatch();
  const { field } = useController({ control: form.control, name: 'description' });
  return (
    <FormSection label={t('description')}>
      <View style={styles.frame}>
        <PlainTextInput
          accessibilityLabel="descriptionInput"
          handle={handle}
          maxHeight={isLow ? LEAST_HEIGHT : MOST_HEIGHT}
          minHeight={isLow ? LEAST_HEIGHT : HEIGHT}
          offers={offers}
          onChange={({ text, selection }) => {
            field.onChange(text);
            dispatch(services.reviews.checkForTag({ type: 'salesPost', text, ...selection }));
          }}
          onLeave={() => {
            field.onBlur();
            dispatch(services.reviews.checkForTag({ type: 'salesPost' }));
          }}
          placeholder={t(isDonation ? 'donationDescriptionPlaceholder' : 'descriptionPlaceholder')}
          testID="description-input"
          text={field.value}
        />
      </View>
    </FormSection>
  );
}

const HEIGHT = 130;
const MOST_HEIGHT = 150;
const LEAST_HEIGHT = 56;

const styles = StyleSheet.create({ frame: { borderColor: COLORS.liquorice.p50, borderRadius: 4, borderWidth: 1 } });
