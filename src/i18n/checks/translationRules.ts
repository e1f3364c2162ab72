export interface TranslationRules {
  /** Texts that read exactly as in English, by path; every other text has to be translated. */
  sameAsEnglish: string[];
  /** Words that the language shares with English, so that an unchanged text may be a translation. */
  sharedWords: string[];
  /** Texts that do without the placeholders and addresses of the English one. */
  withoutPlaceholders?: string[];
  /** If true, texts must also begin and end with the same spaces as in English. */
  hasSpacesBetweenWords: boolean;
  /** Whether a non-breaking space comes before marks such as "?" and ":". */
  hasSpaceBeforeMarks?: boolean;
  /** If the language writes the product's name in its own script: the only texts that have it in Latin letters. */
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
