/*
 * Connects the bell to the store and to navigation. The list of notifications and the time of the
 * last visit are read once per render and serve both the badge and the number sent to analytics.
 */
import { Pressable, StyleSheet } from 'react-native';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import { getNotificationsCountAfterTime } from '@/state/notifications/newNotifications';
import { selectNotifications } from '@/state/notifications/selectors';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { NotificationIcon } from './NotificationIcon';

/** Opens the activity list, or returns to it. */
export function NotificationsButton() {
  const navigation = useAppNavigation();
  const notifications = useAppSelector(selectNotifications);
  const { checkedNotification } = useAppSelector(selectViewer);

  const navigateToActivityTab = () => {
    navigation.navigate('Activity');
    // Counts with the values of the render that was pressed. Even if opening the list changes the
    // time of the last visit, the event still reports what was unread before the press.
    const unread_count = getNotificationsCountAfterTime(notifications, checkedNotification);
    // Not awaited, so analytics cannot hold up the press.
    void sendEvent({ event: EVENT_NAMES.feed.tapActivity, data: { unread_count } });
  };

  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={{ top: 2, bottom: 2, left: 4, right: 4 }}
      onPress={navigateToActivityTab}
      style={styles.button}
      testID="activity-button"
    >
      <NotificationIcon checkedNotification={checkedNotification} notifications={notifications} />
    </Pressable>
  );
}

/**
 * With the `hitSlop` above, the touch area is 44 points each way: 36 + 4 + 4 wide and 40 + 2 + 2
 * high.
 */
const styles = StyleSheet.create({
  button: { width: 36, height: 40, marginLeft: 12, alignItems: 'center', justifyContent: 'center' },
});
