/** Synchronous storage for texts by key, which survives the end of the app. */
export interface KeyValueStore {
  /** Throws while the storage cannot be read. */
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  delete(key: string): void;
}
