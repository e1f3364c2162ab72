/** Keeps the splash screen until `hideSplash` is called. Otherwise phones hide it when the first view appears. */
export type KeepSplash = () => void;

export type HideSplash = (options?: { fade?: boolean }) => void;
