/*
 * Puts the chat and buy buttons of a listing in a row, with the buyer's terms below. Buying passes
 * through a login gate and then hands the listing, quantity and screen to `CheckoutProvider`,
 * which renders the checkout itself. The component must therefore stand below that provider:
 * without it the context's default function does nothing.
 */
import { StyleSheet, View } from 'react-native';

import { useLoginGate } from '@/components/useLoginGate';
import { useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';
import { selectIsCheckingOut } from '@/state/marketplace/selectors';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectIsViewer } from '@/state/users/selectors';
import { engagementActions } from '@/tracking/vocabulary';

import { BuyButton } from '../checkout/BuyButton';
import { canBeBought, isDonation } from '../checkout/delivery';
import { TermsOfUse } from '../form/TermsOfUse';
import { ChatWithSellerButton } from '../listing/ChatWithSellerButton';
import { useOpenCheckout } from './CheckoutProvider';

interface Props {
  listing: ReviewEntry;
  /** How many the buyer has chosen on the card. */
  initialQuantity?: number;
}

/** The buttons under a listing: chat with the seller, and buy, which is disabled once the listing has ended. */
export function SalesPostActions({ listing, initialQuantity = 1 }: Props) {
  const { t } = useTranslation('review');
  const { screen } = useCardContext();
  const { _id = '', user, sales } = listing;
  // Hides the chat button on the viewer's own listing, where the seller would be writing to
  // themselves. The buy button is rendered either way.
  const isOwn = useAppSelector((state) => selectIsViewer(state, user?._id));
  // Asked by listing id, so the loading state belongs to this listing and not to every card.
  const isLoading = useAppSelector((state) => selectIsCheckingOut(state, _id));
  const openCheckout = useOpenCheckout();
  // The quantity is only the starting value of the checkout, as `initialQuantity` says.
  const [buy] = useLoginGate(screen, engagementActions.buy, () =>
    openCheckout({ listingId: _id, initialQuantity, screen }),
  );

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {!isOwn && <ChatWithSellerButton listing={listing} />}
        <BuyButton
          canBuy={canBeBought(listing)}
          isDonation={isDonation(sales)}
          isLoading={isLoading}
          onClick={() => void buy()}
        />
      </View>
      <TermsOfUse text={t('buyerTermsOfUse')} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  row: { flexDirection: 'row', gap: 12 },
});
