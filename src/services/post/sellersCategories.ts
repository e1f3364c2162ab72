import type { MemberRecord } from '@/state/records/user';

/** The account that sells the product's own merchandise. */
const SHOP = 'zorvela-merch';

/** Charities and the product's own shop have a category that nobody chooses. */
export const withSellersCategories = (
  categories: readonly string[] = [],
  { partner, username }: Partial<Pick<MemberRecord, 'partner' | 'username'>> = {},
): string[] => [
  ...new Set([...categories, ...(partner ? ['npo'] : []), ...(username === SHOP ? ['zorvelaMerch'] : [])]),
];

export const chosenCategories = (categories: readonly string[] = []): string[] =>
  categories.filter((category) => category !== 'npo' && category !== 'zorvelaMerch');
