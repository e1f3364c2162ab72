export interface Price {
  /** A plain decimal number: "." before the fraction, nothing between the thousands. */
  amount: string;
  /** ISO 4217. */
  currency: string;
}

type DeliveryField = 'location' | 'country' | 'price' | 'title';

export interface DeliveryOption {
  title: string;
  /** The kind of delivery: 0 pickup, 1 within the country, 2 abroad, 3 the seller's own way. */
  order: number;
  price: Price;
  /** Whether the seller offers this option. */
  checked: boolean;
  hasFreeDelivery?: boolean;
  /** Delivery is free if the buyer orders at least this many pieces. */
  freeDeliveryQuantity?: number | null;
  /** Where to pick it up. */
  location?: string;
  /** The fields that the seller fills in. If "country" is among them, buyers may also choose their own country. */
  editable?: DeliveryField[];
}

export interface BuyerAddress {
  firstName: string;
  lastName: string;
  address1: string;
  address2: string;
  postalCode: string;
  city: string;
  /** The country's name. */
  country: string;
  phoneNo: string;
}

export interface CheckoutRequest {
  /** The country of the listing. */
  countryCode: string;
  salesPostID: string;
  delivery: {
    address: Partial<BuyerAddress> | null;
    /** The `order` of the chosen `DeliveryOption`. */
    option: number;
  };
  quantity: number;
  tip: Price;
}

/** What opens the payment sheet. */
export interface CheckoutResponse {
  customerId: string;
  ephemeralKey: string;
  clientSecret: string;
}

/** In percent. */
interface Fee {
  percentage?: number | string;
}

/** How the marketplace works in one country. */
export interface MarketplaceConfig {
  /** The payment service's public key. */
  publishableKey?: string;
  /** Where the marketplace itself has an account with the payment service. */
  stripeAccountCountryCodes?: string[];
  fees?: { application?: Fee; stripe?: Fee };
}
