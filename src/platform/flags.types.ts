/** The user whose flags are fetched. */
export interface FlagContext {
  key: string;
  country?: string;
  custom: { appVersion: string; build: string; language: string };
}

export interface FlagClient {
  /** Starts or restarts the client. Rejects when the service cannot be reached in time. */
  configure(mobileKey: string, context: FlagContext): Promise<void>;
  /** Fetches the flags of another user. */
  identify(context: FlagContext): Promise<void>;
  /** Whether the user's flags are known. Rejects when the client has given up and has to be configured again. */
  isInitialized(): Promise<boolean>;
  /** The value of a flag for the current user. */
  boolVariation(key: string, defaultValue: boolean): Promise<boolean>;
  close(): Promise<void>;
}
