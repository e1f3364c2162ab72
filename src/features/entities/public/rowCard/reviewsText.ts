import type { Copy } from '@/i18n/copy';
import { counted } from '@/i18n/joinWords';

/** "(3 reviews)" */
export const reviewsText = (
  count: number | null | undefined,
  { review, reviews }: Copy['app'],
  isOne = count === 1,
): string => `(${counted(count || 0, (isOne ? review : reviews).toLowerCase())})`;
