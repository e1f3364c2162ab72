import { useTranslation } from '@/i18n/i18n';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppSelector } from '@/state/hooks';
import type { Price } from '@/state/records/marketplace';

import { useCurrencyConversion } from '../form/useCurrencyConversion';
import { Amount } from './Amount';

/** The price of a delivery option, which does not depend on the quantity. */
export function DeliveryPrice({ price }: { price: Price }) {
  const { t } = useTranslation('checkoutModal.summaryPage');
  const to = useAppSelector(selectCurrency);
  const { convertedPrice } = useCurrencyConversion({ from: price, to });
  return <Amount freeText={t('free')} money={[convertedPrice]} />;
}
