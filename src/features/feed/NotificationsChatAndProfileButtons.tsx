import { StyleSheet, View } from 'react-native';

import { NotificationsButton } from '@/components/NotificationsButton';
import { ProfileButton } from '@/components/ProfileButton';
import { ChatButton } from '@/features/chat/public/ChatButton';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

/** The buttons on the right of the feed's header. */
export function NotificationsChatAndProfileButtons() {
  const isMember = useAppSelector((state) => Boolean(selectViewerId(state)));
  return (
    <View style={styles.row}>
      <NotificationsButton />
      {isMember && <ChatButton />}
      <ProfileButton />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'flex-start' } });
