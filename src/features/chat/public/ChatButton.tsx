import { Pressable, StyleSheet, View } from 'react-native';

import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';

import { MessageIcon } from './MessageIcon';
import { useConnectUser } from './useConnectUser';
import { useStreamChat } from './useStreamChat';

/** Opens the viewer's conversations, and tells how many messages they have not read yet. */
export function ChatButton() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const unreadCount = useAppSelector((state) => state.messaging.unreadCount);
  const { client } = useStreamChat();
  const [isConnectedHere] = useFeatureFlag('connect-stream-user-in-feed', false);
  useConnectUser(client, { doNotConnectStreamUser: !isConnectedHere });

  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={{ top: 2, bottom: 2, left: 4, right: 4 }}
      onPress={() => navigation.push('Conversations', undefined)}
      style={styles.button}
      testID="chat-button"
    >
      <View accessibilityLabel={t('app.chat')}>
        <MessageIcon unreadCount={unreadCount} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 36, height: 40, marginLeft: 12, alignItems: 'center', justifyContent: 'center' },
});
