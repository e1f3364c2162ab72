export interface PushMessage {
  /** Unique for each delivery, even of the same content. */
  id: string;
  /** It arrived while the app was in use. */
  foreground: boolean;
  /** The person tapped it. */
  userInteraction: boolean;
  /** The app shows the content by itself. */
  selfHandled: boolean;
  data: Record<string, unknown>;
  /** The text that the system shows. */
  message: string;
  /** Tells the system that the message has been dealt with. Missing where the system does not wait for that. */
  finish?: (result: 'noData') => void;
}

export interface PushOptions {
  onRegister(registration: { token: string }): void;
  onRegistrationError(error: unknown): void;
  /** Also gets the message whose tap started the app. */
  onNotification(message: PushMessage): void;
  /** Whether the person is looking at what a message is about. If so, the phone does not show the message. */
  isSeen(data: PushMessage['data']): boolean;
  /** Whether to ask now for the permission to show messages. */
  requestPermissions: boolean;
}

export interface PushService {
  /** May be called again: the new functions replace the old ones. */
  configure(options: PushOptions): void;
  /** The message whose tap opened the app, for as long as the system keeps it. */
  getInitialNotification(): Promise<PushMessage | null>;
  /** The number on the app's icon. */
  setBadgeCount(count: number): Promise<void>;
  /** Removes all messages that the phone still shows, and the number on the app's icon. */
  clear(): Promise<void>;
  /**
   * Unregisters this device from the push service; the next `configure` registers it again. Resolves with whether the
   * token has become invalid: an iPhone gets the same one again.
   */
  deleteToken(): Promise<boolean>;
}
