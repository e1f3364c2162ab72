export interface SharedContent {
  title?: string;
  message: string;
}

export interface ShareOptions {
  /** Above the choice of other apps. */
  dialogTitle?: string;
  /** Of an e-mail. */
  subject?: string;
}

/** Opens the system's share sheet; settles when it has closed, whether anything was shared or not. */
export type Share = (content: SharedContent, options?: ShareOptions) => Promise<void>;
