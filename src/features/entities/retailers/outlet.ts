import { i18n } from '@/i18n/i18n';
import { openMapApps } from '@/platform/mapApps';
import { getSeparator } from '@/state/exchangeRate/amountText';
import type { RetailerOutletRecord } from '@/state/records/retailer';

/** Kilometres, with two decimals at most: 2.5, 0.13, 3, or "2,5" where a language writes it so. */
export const inKilometres = (distance: number): string =>
  String(Math.round(distance * 100) / 100).replace('.', getSeparator(i18n.language, 'decimal'));

/** Shows a shop in the phone's map apps, if its position is known. */
export async function openOutlet({ name, latitude, longitude }: RetailerOutletRecord): Promise<void> {
  if (!latitude || !longitude) return;
  await openMapApps({ latitude, longitude, title: name, cancelText: i18n.t('app.cancel') }).catch(() => {});
}
