/*
 * Joins a marketplace path with the viewer's id, country and currency from the store and the app's
 * version from config.
 */
import { config } from '@/app/config';
import { selectChosenCountryCode } from '@/services/location/selectors';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

import { siteAddress } from '../siteAddress';

/** The address of one of the web site's marketplace pages, as this viewer sees it. */
export function useMonorepoURL(path: string, extras: Record<string, string | number | boolean | undefined>): URL {
  const userID = useAppSelector(selectViewerId);
  const countryCode = useAppSelector(selectChosenCountryCode);
  const currency = useAppSelector(selectCurrency);
  const { version: appVersion } = config.app;
  // extras may replace the three values before them, even with undefined, which siteAddress leaves
  // out. appVersion and source come later, so extras cannot change them.
  return siteAddress(path, { userID, countryCode, currency, ...extras, appVersion, source: 'mobile' });
}
