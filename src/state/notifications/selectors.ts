import type { ActivityNotificationRecord } from '../records/activity';
import { entriesOf } from '../records/entityTable';
import type { RootState } from '../types';

/** Newest first; the same list as long as nothing has changed. */
export const selectNotifications = ({ notifications }: RootState): ActivityNotificationRecord[] =>
  entriesOf(notifications.all, notifications.index.items);
