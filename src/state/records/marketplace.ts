export interface Price {
  /** A plain decimal number: "." before the fraction, nothing between the thousands. */
  amount: string;
  /** ISO 4217. */
  currency: string;
}

type DeliveryField = 'location' | 'country' | 'price' | 'title';

export interface DeliveryOption {
  title: string;
  /** What it is: 0 pickup, 1 within the country, 2 abroad, 3 the seller's own way. */
  order: number;
  price: Price;
  /** The seller offers it. */
  checked: boolean;
  hasFreeDelivery?: boolean;
  /** From this many pieces on delivery is free. */
  freeDeliveryQuantity?: number | null;
  /** Where to pick it up. */
  location?: string;
  /** The fields that the seller sets; "country" also lets the buyer choose theirs. */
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
  /** Of the listing. */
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
