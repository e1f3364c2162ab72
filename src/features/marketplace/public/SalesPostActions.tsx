import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { MessageIcon } from '@/components/icons/MessageIcon';
import { useRecordState } from '@/components/longList/useRecordState';
import { useLoginGate } from '@/components/useLoginGate';
import { useCardPlace } from '@/features/reviews/public/cardPlace';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsCheckingOut } from '@/state/marketplace/selectors';
import type { CheckoutRequest } from '@/state/records/marketplace';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectIsViewer, selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import { BuyButton } from '../checkout/BuyButton';
import { CheckoutModal } from '../checkout/CheckoutModal';
import { isDonation } from '../checkout/delivery';
import { displayCheckout } from '../checkout/displayCheckout';
import { TermsOfUse } from '../form/TermsOfUse';

interface Props {
  listing: ReviewEntry;
  /** How many the buyer has chosen on the card. */
  initialQuantity?: number;
}

/** What can be done about a listing: asking its seller, and buying it. One that has ended says so. */
export function SalesPostActions({ listing, initialQuantity = 1 }: Props) {
  const { t } = useTranslation('review');
  const dispatch = useAppDispatch();
  const { screen } = useCardPlace();
  const { _id = '', user, sales } = listing;
  const [isOpen, setIsOpen] = useRecordState(_id, false);
  const viewerId = useAppSelector(selectViewerId);
  const isOwn = useAppSelector((state) => selectIsViewer(state, user?._id));
  const isLoading = useAppSelector((state) => selectIsCheckingOut(state, _id));
  const [open] = useLoginGate(screen, engagementActions.buy, () => setIsOpen(true));

  const handleSubmit = (order: CheckoutRequest) => {
    setIsOpen(false);
    void dispatch(displayCheckout(order));
    const data = { listing_id: _id, user_id: viewerId, screen_name: screen };
    void sendEvent({ event: EVENT_NAMES.salesPost.initiateBuy, data });
  };
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {!isOwn && <ChatWithSellerButton listing={listing} />}
        <BuyButton
          canBuy={sales?.status === 'on sale'}
          isDonation={isDonation(sales)}
          isLoading={isLoading}
          onClick={() => void open()}
        />
      </View>
      <TermsOfUse text={t('buyerTermsOfUse')} />
      {isOpen && sales && (
        <CheckoutModal
          handleClose={() => setIsOpen(false)}
          handleSubmit={handleSubmit}
          initialQuantity={initialQuantity}
          listing={{ ...listing, _id }}
          sales={sales}
        />
      )}
    </View>
  );
}

function ChatWithSellerButton({ listing: { _id, user } }: { listing: ReviewEntry }) {
  const { t } = useTranslation('review');
  const navigation = useAppNavigation();
  const { screen } = useCardPlace();
  const viewerId = useAppSelector(selectViewerId);
  const [openChat] = useLoginGate(screen, engagementActions.chatWithSeller, () =>
    navigation.push('Chat', { sellerId: user?._id, sellerName: user?.username, previousScreen: screen }),
  );

  const press = () => {
    const data = { listing_id: _id, user_id: viewerId, screen_name: screen };
    void sendEvent({ event: EVENT_NAMES.salesPost.tapChat, data });
    void openChat();
  };
  return (
    <Pressable accessibilityLabel="chat with seller" accessibilityRole="button" onPress={press} style={styles.chat}>
      <MessageIcon color={COLORS.tangerine.p100} size={20} />
      <CustomText style={styles.chatText}>{t('chatWithSeller')}</CustomText>
    </Pressable>
  );
}

const box = { flex: 1, minHeight: 44, paddingHorizontal: 12, paddingVertical: 8, borderRadius: 4 } as const;

const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  row: { flexDirection: 'row', gap: 12 },
  chat: {
    ...box,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderColor: COLORS.tangerine.p100,
    borderWidth: 1,
  },
  chatText: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p100 },
});
