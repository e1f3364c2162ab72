/** Texts by key, at once; what is written stays when the app ends. */
export interface KeyValueStore {
  /** Throws where nobody can say. */
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  delete(key: string): void;
}
