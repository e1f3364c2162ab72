import { permissions } from '@/platform/permissions';
import type { PermissionStatus } from '@/platform/permissions.types';

import type { StatusPair } from './checkPermissions';
import { isPair, pairedPermissions, permissionId, type PermissionPair } from './permissionIds';
import { requestNotificationsPermission, type NotificationRequest } from './requestNotificationsPermission';

export function requestPermission(name: 'notification', options?: NotificationRequest): Promise<boolean>;
export function requestPermission(name: 'location'): Promise<boolean>;
export function requestPermission(name: PermissionPair): Promise<StatusPair>;
export function requestPermission(name: string): Promise<PermissionStatus>;

/** Asks for a permission, if the system still lets the app ask, and resolves with its status after that. */
export async function requestPermission(
  name: string,
  options?: NotificationRequest,
): Promise<PermissionStatus | StatusPair | boolean> {
  if (name === 'notification') return requestNotificationsPermission(options);
  if (isPair(name)) return (await permissions.requestAll([...pairedPermissions[name]])) as StatusPair;
  const answer = await permissions.request(permissionId(name));
  return name === 'location' ? answer === 'granted' || answer === 'limited' : answer;
}
