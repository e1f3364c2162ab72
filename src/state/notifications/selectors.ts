import { createSelector } from '@reduxjs/toolkit';

import type { ActivityNotificationRecord } from '../records/activity';
import { entriesOf } from '../records/entityTable';
import type { RootState } from '../types';

/** Newest first, even if an older one arrived late. Returns the same list as long as nothing has changed. */
export const selectNotifications = createSelector(
  ({ notifications }: RootState): ActivityNotificationRecord[] =>
    entriesOf(notifications.all, notifications.index.items),
  (listed) => [...listed].sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt)),
);
