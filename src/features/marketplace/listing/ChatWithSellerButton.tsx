/*
 * Renders the secondary button that opens a chat with the seller of a listing. A press first
 * reports a tap event and then calls the function from `useLoginGate`, whose callback pushes the
 * `Chat` screen. The screen key from the card context serves three times: for the gate, in the
 * event and as `previousScreen` of the chat.
 */
import { Pressable, StyleSheet } from 'react-native';

import { containerStyle, labelStyle } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';
import { MessageIcon } from '@/components/icons/MessageIcon';
import { useLoginGate } from '@/components/useLoginGate';
import { useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import { rowButton } from './rowButton';

export function ChatWithSellerButton({ listing: { _id, user } }: { listing: ReviewEntry }) {
  const { t } = useTranslation('review');
  const navigation = useAppNavigation();
  const label = labelStyle('secondary');
  const { screen } = useCardContext();
  const viewerId = useAppSelector(selectViewerId);
  const [openChat] = useLoginGate(screen, engagementActions.chatWithSeller, () =>
    navigation.push('Chat', { sellerId: user?._id, sellerName: user?.username, previousScreen: screen }),
  );

  // The event goes out before the gate is asked, so a tap counts even if no chat opens. Neither
  // promise is awaited: navigation does not wait for analytics.
  const press = () => {
    const data = { listing_id: _id, user_id: viewerId, screen_name: screen };
    void sendEvent({ event: EVENT_NAMES.salesPost.tapChat, data });
    void openChat();
  };
  return (
    <Pressable
      accessibilityLabel="chat with seller"
      accessibilityRole="button"
      onPress={press}
      style={[rowButton, containerStyle('secondary')]}
    >
      <MessageIcon color={label.color} size={20} />
      <CustomText style={[styles.label, label]}>{t('chatWithSeller')}</CustomText>
    </Pressable>
  );
}

/**
 * Lets a long translation shrink and wrap beside the icon, since text in a row does not shrink by
 * default in React Native.
 */
const styles = StyleSheet.create({ label: { flexShrink: 1 } });
