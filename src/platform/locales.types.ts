export interface PreferredLocale {
  /** Two letters, such as "en". */
  languageCode: string;
}

export interface Locales {
  /** What the person chose in the system's settings, the favourite first. */
  preferred(): PreferredLocale[];
  /** Tells in which language the app is written now; browsers choose voices and letter shapes by it. */
  announce(languageCode: string): void;
}
