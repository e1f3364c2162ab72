/** Takes the start picture away, which covers the app until then. */
export type HideSplash = (options?: { fade?: boolean }) => void;
