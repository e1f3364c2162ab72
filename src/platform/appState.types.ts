export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppStateService {
  /** Null until the system has reported a state. */
  current(): AppStateName | null;
  /** Returns a function that stops listening. */
  onChange(listener: (state: AppStateName) => void): () => void;
}
