export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export interface NotificationPermission {
  check(): Promise<PermissionStatus>;
  /** Shows the system's question where it still may be asked: for messages and their sound. */
  request(): Promise<PermissionStatus>;
  /** The app's page of the system's notification settings. */
  openSettings(): Promise<void>;
}
