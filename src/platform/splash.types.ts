/** Has the start picture stay until it is taken away; otherwise the phone does that at the first view. */
export type KeepSplash = () => void;

/** Takes the start picture away, which covers the app until then. */
export type HideSplash = (options?: { fade?: boolean }) => void;
