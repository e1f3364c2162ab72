/*
 * Reduces the permission library's answers to their status; the request is passed to `askInTurn`
 * as a function, so it starts only when that calls it.
 */
import { checkNotifications, openSettings, requestNotifications } from 'react-native-permissions';

import { askInTurn } from './askInTurn';
import type { NotificationPermission } from './notificationPermission.types';

export const notificationPermission: NotificationPermission = {
  check: async () => (await checkNotifications()).status,
  request: async () => (await askInTurn(() => requestNotifications(['alert', 'sound']))).status,
  openSettings: () => openSettings('notifications'),
};
