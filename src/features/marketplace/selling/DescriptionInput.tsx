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
  /** The id of the view with suggestions for the word that is being typed. */
  suggestionsId: string;
  /** Whether the field is only two lines high, since there is no room for more. */
  isCompact: boolean;
}

/** The description of a listing. The draft holds the hashtag or user name that is being typed. */
export function DescriptionInput({ form, isDonation, handle, suggestionsId, isCompact }: Props) {
  const { t } = useTranslation('salesPost');
  const dispatch = useAppDispatch();
  const { field } = useController({ control: form.control, name: 'description' });
  return (
    <FormSection label={t('description')}>
      <View style={styles.frame}>
        <PlainTextInput
          accessibilityLabel="descriptionInput"
          handle={handle}
          maxHeight={isCompact ? COMPACT_HEIGHT : MAX_HEIGHT}
          minHeight={isCompact ? COMPACT_HEIGHT : MIN_HEIGHT}
          suggestionsId={suggestionsId}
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

const MIN_HEIGHT = 130;
const MAX_HEIGHT = 150;
const COMPACT_HEIGHT = 56;

const styles = StyleSheet.create({ frame: { borderColor: COLORS.liquorice.p50, borderRadius: 4, borderWidth: 1 } });
