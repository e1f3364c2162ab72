import type { MemberRecord } from '@/state/records/user';

/** The account that sells the product's own merchandise. */
const SHOP = 'zorvela-merch';

/** Adds the categories that nobody can choose, those of charities and of the product's own shop. */
export const withSellersCategories = (
  categories: readonly string[] = [],
  { partner, username }: Partial<Pick<MemberRecord, 'partner' | 'username'>> = {},
): string[] => [
  ...new Set([...categories, ...(partner ? ['npo'] : []), ...(username === SHOP ? ['zorvelaMerch'] : [])]),
];

export const chosenCategories = (categories: readonly string[] = []): string[] =>
  categories.filter((category) => category !== 'npo' && category !== 'zorvelaMerch');
