export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export interface NotificationPermission {
  check(): Promise<PermissionStatus>;
  /** Shows the system's permission dialog, if that is still possible. It covers notifications and their sound. */
  request(): Promise<PermissionStatus>;
  /** The app's page of the system's notification settings. */
  openSettings(): Promise<void>;
}
