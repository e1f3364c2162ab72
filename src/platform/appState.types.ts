export type AppStateName = 'active' | 'inactive' | 'background';

export interface AppStateService {
  /** Nothing while the system has not said it yet. */
  current(): AppStateName | null;
  /** Answers how to stop listening. */
  onChange(listener: (state: AppStateName) => void): () => void;
}
