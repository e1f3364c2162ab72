import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';

import type { PaymentOrder } from '@/platform/payments.types';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

import { CheckoutModal } from '../checkout/CheckoutModal';
import { displayCheckout } from '../checkout/displayCheckout';

interface Purchase {
  listingId: string;
  /** How many the buyer has chosen on the card. */
  initialQuantity: number;
  /** The analytics key of the screen that shows the listing's card. */
  screen: string;
}

const CheckoutContext = createContext<(purchase: Purchase) => void>(() => {});

/** Returns the function that opens the checkout over the current screen. */
export const useOpenCheckout = () => use(CheckoutContext);

/**
 * Renders the checkout for all listings of a screen. Their cards cannot hold it: a list that reloads may unmount a card
 * while its buyer is typing an address.
 */
export function CheckoutProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  const [purchase, setPurchase] = useState<Purchase>();
  const close = () => setPurchase(undefined);
  const isInFront = useIsFocused();
  // Closes the checkout when another member logs in, or when a tapped push message opens another screen.
  useEffect(() => () => setPurchase(undefined), [viewerId, isInFront]);

  const pay = ({ listingId }: Purchase, payment: PaymentOrder) => {
    close();
    void dispatch(displayCheckout(listingId, payment));
  };
  return (
    <CheckoutContext value={setPurchase}>
      {children}
      {purchase && (
        <CheckoutModal {...purchase} handleClose={close} handleSubmit={(payment) => pay(purchase, payment)} />
      )}
    </CheckoutContext>
  );
}
