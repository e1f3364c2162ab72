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
  /** The analytics key of where the card stands. */
  screen: string;
}

const CheckoutContext = createContext<(purchase: Purchase) => void>(() => {});

/** Opens the checkout over the screen on which a card stands. */
export const useOpenCheckout = () => use(CheckoutContext);

/**
 * Holds the checkout of everything that can be bought on a screen. The card itself may go while its buyer writes an
 * address: a list begins anew, or a new post pushes it away.
 */
export function CheckoutPlace({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  const [purchase, setPurchase] = useState<Purchase>();
  const close = () => setPurchase(undefined);
  const isInFront = useIsFocused();
  // What one member was about to buy is nothing for the next, and a message that was tapped opens another screen.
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
