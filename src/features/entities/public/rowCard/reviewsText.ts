import type { Copy } from '@/i18n/copy';
import { counted } from '@/i18n/joinWords';

/** "(3 reviews)", or "(1 review)" if `isSingular`. */
export const reviewsText = (
  count: number | null | undefined,
  { review, reviews }: Copy['app'],
  isSingular = count === 1,
): string => `(${counted(count || 0, (isSingular ? review : reviews).toLowerCase())})`;
