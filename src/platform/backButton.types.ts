/** The phone's own back button, which only Android has. */
export interface BackButton {
  /** The newest listener is called first; one that returns true ends the press. Returns how to stop listening. */
  onPress(listener: () => boolean): () => void;
}
