/*
 * Simulates the system's permissions in the browser. A permission keeps the default until
 * `setPermission` stores an entry for its id, and checks, requests and the settings page all read
 * and write that same map. `resetPermissions` empties it, which brings the defaults back.
 */
import { device } from './device';
import { notificationRow } from './notificationPermission.web';
import { PERMISSIONS, type Permissions, type PermissionStatus } from './permissions.types';
import { type PermissionRow, showSettingsPage } from './browser/settingsPage';

interface Permission {
  status: PermissionStatus;
  /** What the person will say when asked. */
  answer: PermissionStatus;
}

/** With `?permissions=denied` in the page's address, every permission starts with that status. */
const statusInAddress =
  typeof document === 'undefined' ? null : new URLSearchParams(window.location.search).get('permissions');

const defaultPermission: Permission = {
  status: (statusInAddress as PermissionStatus | null) ?? 'granted',
  answer: 'granted',
};

const changedPermissions = new Map<string, Permission>();

const find = (id: string): Permission => changedPermissions.get(id) ?? defaultPermission;

/** Sets a permission, and what the person will answer when asked. */
export function setPermission(id: string, status: PermissionStatus, answer: PermissionStatus = status): void {
  changedPermissions.set(id, { status, answer });
}

export const resetPermissions = (): void => changedPermissions.clear();

function request(id: string): PermissionStatus {
  const { status, answer } = find(id);
  // Only a denied permission can still be asked for; "blocked", for example, is returned
  // unchanged.
  if (status !== 'denied') return status;
  // Without a third argument the answer becomes the status as well, so asking again gives the same
  // result.
  setPermission(id, answer);
  return answer;
}

const rows = (): PermissionRow[] =>
  Object.entries(PERMISSIONS[device.os]).map(([key, id]) => ({
    name: key.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`).replace(/^./, (first) => first.toUpperCase()),
    get: () => find(id).status,
    // After someone chooses "denied" on the settings page, the next request is therefore granted.
    set: (status) => setPermission(id, status, 'granted'),
  }));

export const permissions: Permissions = {
  check: async (id) => find(id).status,
  request: async (id) => request(id),
  requestAll: async (ids) => ids.map(request),
  openAppSettings: async () => showSettingsPage([...rows(), notificationRow]),
  // The name is derived from the key `location`, so renaming that key would leave this page empty.
  openLocationSettings: async () => showSettingsPage(rows().filter(({ name }) => name === 'Location')),
};
