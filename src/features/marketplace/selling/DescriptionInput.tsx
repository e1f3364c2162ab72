import type { RefCallback } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';

import { TaggableFormField } from '@/features/tagging/public/TaggableFormField';
import { useTranslation } from '@/i18n/i18n';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { SalesPostDraft } from '@/state/reviews/salesPost';

import type { FormProps } from './formProps';
import { FormSection } from './FormSection';

interface Props extends FormProps {
  draft: SalesPostDraft;
  /** Is given what stands under the heading, which `show` brings into view. */
  place: RefCallback<View>;
  show: () => void;
}

/** All that there is to say. The form has the words alone, the draft also whom and what they mention. */
export function DescriptionInput({ form, draft, place, show }: Props) {
  const { t } = useTranslation('salesPost');
  const dispatch = useAppDispatch();
  const { field } = useController({ control: form.control, name: 'description' });
  const { draftId, isDonation, annotatedText } = draft;
  return (
    <FormSection label={t('description')}>
      <View ref={place}>
        <TaggableFormField
          accessibilityLabel="descriptionInput"
          normalText={field.value}
          onChange={({ plainText, annotatedText: annotated, taggedEntities }) => {
            dispatch(services.listing.write(draftId, { annotatedText: annotated, taggedEntities }));
            field.onChange(plainText);
          }}
          onLeave={field.onBlur}
          onLookup={show}
          placeholder={t(isDonation ? 'donationDescriptionPlaceholder' : 'descriptionPlaceholder')}
          taggedText={annotatedText}
          testID="description-input"
        />
      </View>
    </FormSection>
  );
}
