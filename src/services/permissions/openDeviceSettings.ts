import { device } from '@/platform/device';
import { notificationPermission } from '@/platform/notificationPermission';
import { permissions } from '@/platform/permissions';

const open = (kind?: string): Promise<void> => {
  if (device.os === 'android' && kind === 'notification') return notificationPermission.openSettings();
  if (device.os === 'android' && kind === 'location') return permissions.openLocationSettings();
  return permissions.openAppSettings();
};

/** Opens the settings where a permission is changed; iOS keeps all of them on the app's own page. */
export function openDeviceSettings(kind?: string): void {
  open(kind).catch(() => {
    // Without such a page the person stays where they are.
  });
}
