import type { LanguageCode } from '@/app/constants/languageCodes';
import { dollarText, numberText } from '@/state/exchangeRate/amountText';

/** "US$5", "US$5.50" or "US$1,235", as the language writes numbers. */
export function amountText(dollars: number, language: LanguageCode): string {
  if (dollars >= 100) return `US$${numberText(Math.round(dollars), language)}`;
  return `US$${dollarText(dollars, language)}`;
}
