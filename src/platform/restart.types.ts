/** Starts the app's code again from its beginning. */
export type RestartApp = () => void;
