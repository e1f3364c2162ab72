import { queryCache } from '@/api/queryCache';
import { http } from '@/api/http';
import { config } from '@/app/config';
import type { CheckoutRequest, CheckoutResponse, MarketplaceConfig } from '@/state/records/marketplace';
import type { SellerAccount } from '@/state/records/user';

/** How the marketplace works in a country; all who need it share one request. */
const api = queryCache.injectEndpoints({
  overrideExisting: true,
  endpoints: (build) => ({
    getMarketplaceConfig: build.query<MarketplaceConfig, { countryCode: string }>({
      query: (params) => ({ url: 'v2/marketplace/config', method: 'get', params }),
    }),
  }),
});

export const { useGetMarketplaceConfigQuery } = api;
export const { getMarketplaceConfig } = api.endpoints;

/** The state of the viewer's seller account with the payment service in a country. */
export async function getUserStripeStatus(countryCode: string): Promise<SellerAccount> {
  const { data } = await http.put(config.api.v2.marketplace.accounts.verify, undefined, { params: { countryCode } });
  return data;
}

/** Sends an order and returns the secrets for its payment sheet. Not a query, since the query cache would keep them. */
export async function checkout({ countryCode, ...order }: CheckoutRequest): Promise<CheckoutResponse> {
  const { data: body } = await http.post(config.api.v2.marketplace.checkout, order, { params: { countryCode } });
  const { customerId, ephemeralKey, clientSecret } = Object(body?.data ?? body) as Partial<CheckoutResponse>;
  if (!customerId || !ephemeralKey || !clientSecret) throw new Error('The answer to an order opens no payment sheet');
  return { customerId, ephemeralKey, clientSecret };
}
