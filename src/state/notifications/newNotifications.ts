import type { ActivityNotificationRecord } from '../records/activity';
import { idsOf } from '../records/pagedIds';

type Dated = Pick<ActivityNotificationRecord, '_id' | 'createdAt'>;

const isAfter = (date: string, other: string): boolean => Date.parse(date) > Date.parse(other);

/** Whether the first notification, which is the newest, came after `checkedNotification`: the viewer's last visit. */
export const hasNewNotification = (notifications: readonly Dated[], checkedNotification?: string): boolean =>
  Boolean(notifications[0] && checkedNotification && isAfter(notifications[0].createdAt, checkedNotification));

export function getNotificationsCountAfterTime(notifications: readonly Dated[], checkedNotification?: string): number {
  if (!checkedNotification) return 0;
  const later = notifications.filter(({ createdAt }) => isAfter(createdAt, checkedNotification));
  return new Set(idsOf(later)).size;
}
