/** The phone's own back button, which only Android has. */
export interface BackButton {
  /** The newest listener is asked first; a true answer ends the press. Returns how to stop listening. */
  onPress(listener: () => boolean): () => void;
}
