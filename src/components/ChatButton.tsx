/*
 * Shows a white chat icon, with a badge over it while the unread count is above zero, and pushes
 * the `Conversations` page when pressed. The count is read from the store, so the badge follows it
 * without the parent passing anything.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';

import { CountBadge } from './CountBadge';
import { ChatIcon } from './icons/ChatIcon';

/** Opens the viewer's conversations, and tells how many messages nobody has read yet. */
export function ChatButton() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const unreadCount = useAppSelector((state) => state.messaging.unreadCount);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={{ top: 2, bottom: 2, left: 4, right: 4 }}
      onPress={() => navigation.push('Conversations', undefined)}
      style={styles.button}
      testID="chat-button"
    >
      <View accessibilityLabel={t('app.chat')}>
        <ChatIcon color={COLORS.white} size={28} />
        {unreadCount > 0 && <CountBadge accessibilityLabel="view-unreadCount" count={unreadCount} />}
      </View>
    </Pressable>
  );
}

/**
 * With the `hitSlop` of 2 above and below and 4 at the sides, 36 by 40 becomes a touch area of 44
 * by 44.
 */
const styles = StyleSheet.create({
  button: { width: 36, height: 40, marginLeft: 12, alignItems: 'center', justifyContent: 'center' },
});
