import type { BuyerAddress, Price } from '@/state/records/marketplace';

import type { Row } from '../Table';

/** An order from the checkout. Until `isPaid`, nothing is bought. */
export interface Order extends Row {
  buyer: string;
  listing: string;
  quantity: number;
  /** The `order` of the chosen way of delivery. */
  option: number;
  /** Where it goes; empty for what is not sent. */
  address: Partial<BuyerAddress>;
  total: Price;
  /** Opens the payment sheet, together with the key of the listing's country. */
  clientSecret: string;
  publishableKey: string;
  isPaid: boolean;
  createdAt: string;
}
