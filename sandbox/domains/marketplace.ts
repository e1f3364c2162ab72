import type { MarketplaceConfig } from '@/state/records/marketplace';

import { found } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';

const fees = (application: number, service: number | string): MarketplaceConfig['fees'] => ({
  application: { percentage: application },
  stripe: { percentage: service },
});

/** The countries with a marketplace, and its fees there. */
const countries: Partial<Record<string, MarketplaceConfig['fees']>> = {
  SG: fees(5, 3.4),
  US: fees(5, 2.9),
  GB: fees(5, '2.5'),
  DE: fees(5, 2.5),
  FR: fees(5, 2.5),
  IT: fees(5, 2.5),
  ES: fees(5, 2.5),
  PT: fees(5, 2.5),
  CZ: fees(5, 2.5),
  JP: fees(5, 3.6),
  IL: fees(0, 0),
};

/** The countries in which the product itself has an account with the payment service. */
const stripeAccountCountryCodes = ['SG', 'US', 'GB', 'DE', 'JP'];

/** Each country has a key of its own, and an order can only be paid with that of its listing. */
export const publishableKeyOf = (countryCode: string): string | undefined =>
  Object.hasOwn(countries, countryCode) ? `pk_sandbox_${countryCode}` : undefined;

/** How the marketplace works in a country. */
export function register(app: SandboxApp): void {
  app.get('/api/v2/marketplace/config', (c) => {
    const countryCode = c.req.query('countryCode') ?? '';
    const publishableKey = found(publishableKeyOf(countryCode), 'marketplace');
    const data: MarketplaceConfig = { publishableKey, stripeAccountCountryCodes, fees: countries[countryCode] };
    return c.json({ data });
  });
}
