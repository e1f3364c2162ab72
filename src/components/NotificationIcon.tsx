/*
 * Draws the bell and, if there is something new, a badge on top of it. One function decides
 * whether the badge appears and another one counts; both get the same two values, so they judge
 * the same list.
 */
import { View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { getNotificationsCountAfterTime, hasNewNotification } from '@/state/notifications/newNotifications';
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { CountBadge } from './CountBadge';
import { ActivityIcon } from './icons/ActivityIcon';

interface Props {
  /** Newest first. */
  notifications: ActivityNotificationRecord[];
  /**
   * The time of the last visit, as an ISO string. Without it there is no badge.
   */
  checkedNotification?: string;
}

/** The bell, with the number of notifications since the viewer's last visit to the list. */
export const NotificationIcon = ({ notifications, checkedNotification = '' }: Props) => (
  <View accessibilityLabel="icon-bell">
    <ActivityIcon color={COLORS.white} size={28} />
    {hasNewNotification(notifications, checkedNotification) && (
      <CountBadge
        accessibilityLabel="view-notifications"
        count={getNotificationsCountAfterTime(notifications, checkedNotification)}
      />
    )}
  </View>
);
