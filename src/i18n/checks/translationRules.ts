export interface TranslationRules {
  /** Texts that read exactly as in English, by path; every other text has to be translated. */
  english: string[];
  /** Words that the language shares with English, so that an unchanged text may be a translation. */
  sharedWords: string[];
  /** Texts that do without the placeholders and addresses of the English one. */
  withoutPlaceholders?: string[];
  /** Whether the language has spaces between words. Texts then keep those with which the English ones begin and end. */
  hasSpaces: boolean;
  /** Whether a non-breaking space comes before marks such as "?" and ":". */
  hasSpaceBeforeMarks?: boolean;
  /** The only texts that name the product in Latin letters, where it has a name in another script. */
  latinName?: string[];
}

/** The labels of a listing for which several languages use the English words. */
export const listingLabels = [0, 1, 2, 3, 4].map((index) => `sustainabilityLabels.listing.${index}.label`);

export const hashtags = [
  'app.hashtags',
  'profile.following.hashtags',
  'search.searchPlaceholders.hashtags',
  'search.sections.hashtags',
  'profile.followingSingular.hashtags',
];
