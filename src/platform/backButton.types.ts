/** The phone's own back button, which only Android has. */
export interface BackButton {
  /** Calls the listeners, the newest first, until one returns true. Returns a function that stops listening. */
  onPress(listener: () => boolean): () => void;
}
