/** An order that waits for its payment. Nothing of it may be stored or logged. */
export interface PaymentOrder {
  /** The payment service has one such key for each country in which things are sold. */
  publishableKey: string;
  customerId: string;
  ephemeralKey: string;
  clientSecret: string;
  merchantName: string;
  merchantCountry: string;
  /** Lets people on Android pay with their Google account, in this currency. */
  googlePayCurrency?: string;
}

export interface Payments {
  /** Prepares the payment service for payments with this key. Rejects when that fails. */
  start(publishableKey: string): Promise<void>;
  /**
   * Shows the payment sheet for an order, and waits until it closes. The sheet itself tells people about a declined
   * card. Rejects when the sheet cannot open, or fails.
   */
  pay(order: PaymentOrder): Promise<'paid' | 'cancelled'>;
  /** Forgets who has paid here; otherwise the sheet would recognise them the next time. */
  forgetBuyer(): Promise<void>;
}
