/*
 * Simulates the notification permission in the browser, with a status and a prepared answer that
 * `setNotificationPermission` and the settings row can change.
 */
import type { NotificationPermission, PermissionStatus } from './notificationPermission.types';
import { type PermissionRow, showSettingsPage } from './browser/settingsPage';

let status: PermissionStatus = 'granted';
let answer: PermissionStatus = 'granted';

/** Sets the permission, and what the person will answer when asked. */
export function setNotificationPermission(current: PermissionStatus, whenAsked: PermissionStatus = current): void {
  status = current;
  answer = whenAsked;
}

export const notificationRow: PermissionRow = {
  name: 'Notifications',
  get: () => status,
  set: setNotificationPermission,
};

export const notificationPermission: NotificationPermission = {
  check: async () => status,
  async request() {
    // Only a denied permission takes the answer: 'denied' with the answer 'granted' becomes
    // 'granted', while 'blocked' stays 'blocked'.
    if (status === 'denied') status = answer;
    return status;
  },
  openSettings: async () => showSettingsPage([notificationRow]),
};
