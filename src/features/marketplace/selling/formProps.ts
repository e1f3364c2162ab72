import type { UseFormReturn } from 'react-hook-form';

import type { SalesPostFormValues } from '../form/listingRules';

/** The props that all parts of the listing form have in common. */
export interface FormProps {
  form: UseFormReturn<SalesPostFormValues>;
}
