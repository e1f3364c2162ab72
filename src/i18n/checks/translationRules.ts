export interface TranslationRules {
  /** Texts that read exactly as in English, by path; every other text has to be translated. */
  english: string[];
  /** Words that the language spells as English does, so that the same text is a translation. */
  ownWords: string[];
  /** Texts that do without the placeholders and addresses of the English one. */
  withoutMarks?: string[];
  /** Whether words are parted by blanks, so that a fragment needs the blank it begins with. */
  hasBlanks: boolean;
  /** Whether high marks stand apart from their words, with a blank that keeps them on the line. */
  partsMarks?: boolean;
  /** The only texts that name the product in Latin letters, where it has a name in another script. */
  latinName?: string[];
}

/** The English words that several languages use for what a listing stands for. */
export const listingLabels = [0, 1, 2, 3, 4].map((index) => `sustainabilityLabels.listing.${index}.label`);

export const hashtags = [
  'app.hashtags',
  'profile.following.hashtags',
  'search.searchPlaceholders.hashtags',
  'search.sections.hashtags',
  'profile.followingSingular.hashtags',
];
