export interface Analytics {
  /** Settles when the service has taken the event. */
  logEvent(name: string, parameters?: Record<string, unknown>): Promise<void>;
}
