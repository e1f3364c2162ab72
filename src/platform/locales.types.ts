export interface PreferredLocale {
  /** Two letters, such as "en". */
  languageCode: string;
}

export interface Locales {
  /** What the person chose in the system's settings, the favourite first. */
  preferred(): PreferredLocale[];
  /** Sets the language of the web page, which decides the voice of screen readers and the shape of some characters. */
  setPageLanguage(languageCode: string): void;
}
