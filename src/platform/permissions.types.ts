import type { PermissionStatus } from './notificationPermission.types';

export type { PermissionStatus };

/** The systems' own names of what the app asks for. */
export const PERMISSIONS = {
  ios: {
    camera: 'ios.permission.CAMERA',
    photoLibrary: 'ios.permission.PHOTO_LIBRARY',
    location: 'ios.permission.LOCATION_WHEN_IN_USE',
  },
  android: {
    camera: 'android.permission.CAMERA',
    location: 'android.permission.ACCESS_FINE_LOCATION',
    readStorage: 'android.permission.READ_EXTERNAL_STORAGE',
    writeStorage: 'android.permission.WRITE_EXTERNAL_STORAGE',
    readImages: 'android.permission.READ_MEDIA_IMAGES',
    readVideo: 'android.permission.READ_MEDIA_VIDEO',
  },
} as const;

export interface Permissions {
  check(id: string): Promise<PermissionStatus>;
  /** Shows the system's permission dialog, if that is still possible. */
  request(id: string): Promise<PermissionStatus>;
  /** Asks for several permissions at once. The answers come in the order of the ids. */
  requestAll(ids: string[]): Promise<PermissionStatus[]>;
  /** The app's own page of the system's settings. */
  openAppSettings(): Promise<void>;
  /** The system's location settings, which only Android has as a page of its own. */
  openLocationSettings(): Promise<void>;
}
