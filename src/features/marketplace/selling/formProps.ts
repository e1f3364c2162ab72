import type { UseFormReturn } from 'react-hook-form';

import type { SalesPostFormValues } from '../form/listingRules';

/** What the parts of the listing form are given of it. */
export interface FormProps {
  form: UseFormReturn<SalesPostFormValues>;
}
