/*
 * Connects the title field to the form and shows its error below. Fundraisers differ only in the
 * placeholder.
 */
import { useController } from 'react-hook-form';

import { useTranslation } from '@/i18n/i18n';

import { FormInputError } from '../form/FormInputError';
import type { FormProps } from './formProps';
import { FormSection } from './FormSection';
import { TextField } from './TextField';

export function TitleInput({ form, isDonation }: FormProps & { isDonation: boolean }) {
  const { t } = useTranslation('salesPost');
  // Passing on the ref lets react-hook-form move the focus to this field when the title is
  // invalid, and `onBlur` tells it that the field was visited.
  const { field } = useController({ control: form.control, name: 'title' });
  return (
    <FormSection label={t('title')}>
      <TextField
        accessibilityLabel="titleInput"
        inheritedRef={field.ref}
        onBlur={field.onBlur}
        onChangeText={field.onChange}
        placeholder={t(isDonation ? 'donationTitleInputPlaceholder' : 'titleInputPlaceholder')}
        returnKeyType="done"
        value={field.value}
      />
      <FormInputError form={form} name="title" />
    </FormSection>
  );
}
