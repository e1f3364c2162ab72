import { device } from '@/platform/device';
import { PERMISSIONS } from '@/platform/permissions.types';

const { ios, android } = PERMISSIONS;

/** Names for two permissions that belong together; their statuses come as a pair. */
export const pairedPermissions = {
  storageRW: [android.readStorage, android.writeStorage],
  mediaImageVideo: [android.readImages, android.readVideo],
} as const;

export type PermissionPair = keyof typeof pairedPermissions;

export const isPair = (name: string): name is PermissionPair => Object.hasOwn(pairedPermissions, name);

/** The names whose id is the same on every phone. */
const commonIds: Record<string, string> = {
  gallery: ios.photoLibrary,
  storageRead: android.readStorage,
  storageWrite: android.writeStorage,
  mediaImagesRead: android.readImages,
  mediaVideoRead: android.readVideo,
};

/** The system's id of a permission. Any other name is returned as it is: it may be such an id already. */
export const permissionId = (name: string): string =>
  name === 'camera' || name === 'location' ? PERMISSIONS[device.os][name] : (commonIds[name] ?? name);
