export interface PreferredLocale {
  /** Two letters, such as "en". */
  languageCode: string;
}

export interface Locales {
  /** What the person chose in the system's settings, the favourite first. */
  preferred(): PreferredLocale[];
  /** Tells browsers the app's language: voices of screen readers and shapes of characters depend on it. */
  announce(languageCode: string): void;
}
