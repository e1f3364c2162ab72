import type { PermissionStatus } from '@/platform/permissions.types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

export function sendPermissionEvent(
  screen_name: string | undefined,
  permission_type: string,
  permission_status: PermissionStatus,
): void {
  void sendEvent({
    event: EVENT_NAMES.permissions.requestPermissions,
    data: { screen_name, permission_type, permission_status },
  });
}
