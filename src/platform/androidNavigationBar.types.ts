export interface AndroidNavigationBar {
  /** Makes Android's navigation bar black with light buttons, for dark pages, or white with dark ones. */
  setBlack(isBlack: boolean): void;
}
