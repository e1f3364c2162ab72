import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { MessageIcon } from '@/components/icons/MessageIcon';
import { useLoginGate } from '@/components/useLoginGate';
import { useCardPlace } from '@/features/reviews/public/cardPlace';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectIsViewer, selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

/** What can be done about a listing: asking its seller. One that has ended says so. */
export function SalesPostActions({ listing }: { listing: ReviewEntry }) {
  const { t } = useTranslation('review');
  const { user, sales } = listing;
  const isOwn = useAppSelector((state) => selectIsViewer(state, user?._id));
  const isOver = sales?.status === 'sold';
  if (!isOver && isOwn) return null;
  return (
    <View style={styles.row}>
      {!isOwn && <ChatWithSellerButton listing={listing} />}
      {isOver && <CustomText style={styles.over}>{t(sales.price?.amount === '0' ? 'ended' : 'soldOut')}</CustomText>}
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 12 },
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
  over: { flex: 1, fontFamily: FONTS.Montserrat[600], textAlign: 'center', color: COLORS.liquorice.p70 },
});
