export interface SharedContent {
  title?: string;
  message: string;
}

export interface ShareOptions {
  /** Shown above the choice of apps. */
  dialogTitle?: string;
  /** The subject, if an email app is chosen. */
  subject?: string;
}

/** Opens the system's share sheet. Resolves when it has closed, whether anything was shared or not. */
export type Share = (content: SharedContent, options?: ShareOptions) => Promise<void>;
