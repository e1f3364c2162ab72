import type { SalesDetails } from '@/state/records/review';
import type { ViewerRecord } from '@/state/records/user';

import type { SalesPostFormValues } from './listingRules';

/** The account that sells the product's own merchandise. */
const isZorvelaMerch = (username?: string): boolean => username === 'zorvela-merch';

/** What the form says about a listing, as its record holds it. One that is new has no status yet. */
export function salesDetailsOf(
  values: SalesPostFormValues,
  { partner, username }: Pick<Partial<ViewerRecord>, 'partner' | 'username'>,
  status?: SalesDetails['status'],
): SalesDetails {
  const { title, price, impact, categories, deliveryOptions, hasMultipleQuantity } = values;
  const ofSeller = [...(partner ? ['npo'] : []), ...(isZorvelaMerch(username) ? ['zorvelaMerch'] : [])];
  return {
    title,
    price,
    impact: { percentage: Number(impact.percentage) },
    status,
    categories: [...new Set([...categories, ...ofSeller])],
    delivery: deliveryOptions,
    hasMultipleQuantity,
  };
}
