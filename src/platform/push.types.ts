export interface PushMessage {
  /** One for every delivery: two messages of the same content have two. */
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
  /** Tells the system that the message has been dealt with, where it waits for that. */
  finish?: (result: 'noData') => void;
}

export interface PushOptions {
  onRegister(registration: { token: string }): void;
  onRegistrationError(error: unknown): void;
  /** Also gets the message whose tap started the app. */
  onNotification(message: PushMessage): void;
  /** Whether the person looks at what a message with this data is about. While the app is in use, it is not shown then. */
  isSeen(data: PushMessage['data']): boolean;
  /** Whether to ask now for the permission to show messages. */
  requestPermissions: boolean;
}

export interface PushService {
  /** May be called again: the new functions take the place of the old ones. */
  configure(options: PushOptions): void;
  /** The message whose tap brought up the app, for as long as the system keeps it. */
  getInitialNotification(): Promise<PushMessage | null>;
  /** The number on the app's icon. */
  setBadgeCount(count: number): Promise<void>;
  /** Takes all messages that the phone still shows away, and the number on the app's icon. */
  clear(): Promise<void>;
  /**
   * Ends this device's registration at the push service; the next `configure` begins a new one. Answers whether
   * the token has ended with it: an iPhone gets the same one again.
   */
  deleteToken(): Promise<boolean>;
}
