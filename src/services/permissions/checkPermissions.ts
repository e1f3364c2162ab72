/*
 * Turns the app's name for a permission into its status, or into two statuses for a paired name.
 * Notifications have a platform module of their own, so they branch off before any id is looked
 * up.
 */
import { notificationPermission } from '@/platform/notificationPermission';
import { permissions } from '@/platform/permissions';
import type { PermissionStatus } from '@/platform/permissions.types';

import { isPair, pairedPermissions, permissionId, type PermissionPair } from './permissionIds';

export type StatusPair = [PermissionStatus, PermissionStatus];

export function checkPermissions(name: PermissionPair): Promise<StatusPair>;
export function checkPermissions(name: string): Promise<PermissionStatus>;

/** The status of a permission, without asking for it. */
export async function checkPermissions(name: string): Promise<PermissionStatus | StatusPair> {
  if (name === 'notification') return notificationPermission.check();
  if (!isPair(name)) return permissions.check(permissionId(name));
  const [first, second] = pairedPermissions[name];
  // The order is that of `pairedPermissions`: `mediaImageVideo` gives images first, then videos.
  return Promise.all([permissions.check(first), permissions.check(second)]);
}
