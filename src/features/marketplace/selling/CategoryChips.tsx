/*
 * Lets the seller choose up to two categories and keeps the choice twice: in local state in the
 * order of choosing, and in the form in the fixed order of `listingCategories`.
 */
import { useState } from 'react';
import { useController } from 'react-hook-form';

import { SelectableChips } from '@/features/posting/public/SelectableChips';
import { useTranslation } from '@/i18n/i18n';

import { FormInputError } from '../form/FormInputError';
import { listingCategories } from './categories';
import type { FormProps } from './formProps';
import { FormSection } from './FormSection';

const MAX_CATEGORIES = 2;

export function CategoryChips({ form }: FormProps) {
  const { t } = useTranslation('salesPostForm');
  const { field } = useController({ control: form.control, name: 'categories' });
  /** In the order in which they were chosen: a third one replaces the oldest. */
  const [chosen, setChosen] = useState(field.value);

  // Choosing C and then A from a list A, B, C stores [A, C] in the form. The same choice thus
  // gives the same value in whatever order it was made. Chips have no blur of their own, so
  // `onBlur` is called here to mark the field as touched.
  const choose = (next: string[]) => {
    setChosen(next);
    field.onChange(listingCategories.filter((category) => next.includes(category)));
    field.onBlur();
  };
  return (
    <FormSection label={t('categoryLabel')}>
      <SelectableChips
        captionOf={(category) => t(`categories.${category as (typeof listingCategories)[number]}`)}
        chips={listingCategories}
        chosen={chosen}
        max={MAX_CATEGORIES}
        onChange={choose}
      />
      <FormInputError form={form} name="categories" />
    </FormSection>
  );
}
