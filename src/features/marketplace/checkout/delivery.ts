import type { BuyerAddress, DeliveryOption } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';

import { isSameCountry } from './countryNames';

/** Delivery options are identified by their `order`. This is that of the pickup. */
const PICKUP = 0;

/** A listing with a price of 0 is a fundraiser, whose buyers donate what they like. */
export const isDonation = (sales?: SalesDetails): boolean => sales?.price?.amount === '0';

/** A deleted listing may still say that it is on sale. */
export const canBeBought = ({ status, sales }: Pick<ReviewEntry, 'status' | 'sales'>): boolean =>
  status !== 'deleted' && sales?.status === 'on sale';

/** The options among which the buyer can choose. A donation needs no delivery. */
export const offeredOptions = (sales?: SalesDetails): DeliveryOption[] =>
  isDonation(sales) ? [] : (sales?.delivery ?? []).filter(({ checked }) => checked);

export const requiresDelivery = (option?: DeliveryOption): boolean => option !== undefined && option.order !== PICKUP;

/** Whether the address may be in any country. Otherwise, it has to be in the listing's country. */
export const canChangeCountry = ({ editable = [] }: DeliveryOption): boolean => editable.includes('country');

/** The stored address, if it can be used with this delivery option. */
export function addressForOption(
  address: Partial<BuyerAddress> | null,
  option: DeliveryOption | undefined,
  country: string | undefined,
): Partial<BuyerAddress> | undefined {
  if (!option || !requiresDelivery(option) || !address?.address1) return undefined;
  return canChangeCountry(option) || isSameCountry(country, address.country ?? '') ? address : undefined;
}
