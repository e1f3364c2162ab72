/** The user whose flags are fetched. */
export interface FlagContext {
  key: string;
  country?: string;
  custom: { appVersion: string; build: string; language: string };
}

export interface FlagClient {
  /** Starts or restarts the client. Rejects when the service cannot be reached in time. */
  configure(mobileKey: string, context: FlagContext): Promise<void>;
  identify(context: FlagContext): Promise<void>;
  /** Rejects when the client has given up and has to be configured again. */
  isInitialized(): Promise<boolean>;
  boolVariation(key: string, defaultValue: boolean): Promise<boolean>;
  close(): Promise<void>;
}
