import { useController } from 'react-hook-form';
import type { Ref } from 'react';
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
}

/** All that there is to say. The draft notes the hashtag or member that is being typed. */
export function DescriptionInput({ form, isDonation, handle }: Props) {
  const { t } = useTranslation('salesPost');
  const dispatch = useAppDispatch();
  const { field } = useController({ control: form.control, name: 'description' });
  return (
    <FormSection label={t('description')}>
      <View style={styles.frame}>
        <PlainTextInput
          accessibilityLabel="descriptionInput"
          handle={handle}
          maxHeight={150}
          minHeight={130}
          onChange={(text, { start, end }) => {
            field.onChange(text);
            dispatch(services.reviews.checkForTag({ type: 'salesPost', text, start, end }));
          }}
          onLeave={field.onBlur}
          placeholder={t(isDonation ? 'donationDescriptionPlaceholder' : 'descriptionPlaceholder')}
          testID="description-input"
          text={field.value}
        />
      </View>
    </FormSection>
  );
}

const styles = StyleSheet.create({ frame: { borderColor: COLORS.liquorice.p50, borderRadius: 4, borderWidth: 1 } });
