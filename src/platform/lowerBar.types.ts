export interface LowerBar {
  /** Black with light buttons, for dark pages; otherwise white with dark ones. Only Android's bar has a colour. */
  setBlack(isBlack: boolean): void;
}
