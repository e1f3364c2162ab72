import type { Copy } from '@/i18n/copy';

/** "(3 reviews)" */
export const reviewsText = (
  count: number | null | undefined,
  { review, reviews }: Copy['app'],
  isOne = count === 1,
): string => `(${count || 0} ${(isOne ? review : reviews).toLowerCase()})`;
