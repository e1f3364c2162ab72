/** Upper-cases the first letter of every word, or of the whole text only; lower-cases nothing. */
export function capitalizeString(text: string | null | undefined, isEachWord = true): string {
  const trimmed = text?.trim() ?? '';
  const start = isEachWord ? /[\p{L}\d_]\S*/gu : /^[^]/u;
  return trimmed.replace(start, ([first = '', ...rest]) => first.toUpperCase() + rest.join(''));
}

export function shortenString(text: string | null | undefined, start: number, end: number): string {
  if (!text) return '';
  return text.slice(start, end) + (text.length > end ? '...' : '');
}

/** In any script; Japanese and Chinese keyboards write a full-width "＃". */
export const HASHTAG_REGEX = /[#＃]([\p{L}\p{M}\p{N}-]+)/gu;

/** The hashtags of a text without their "#", lower-cased and each once. */
export function getTagsFromText(text: string | null | undefined): string[] {
  const tags = text?.match(HASHTAG_REGEX) ?? [];
  return [...new Set(tags.map((tag) => tag.slice(1).toLowerCase()))];
}

/** The sign in front of a tag while it is typed, and in stored texts. */
export const getTriggerSymbol = (type: string): '#' | '@' => (type === 'hashtag' ? '#' : '@');

/** A tag as readers see it: only hashtags and members keep their sign. */
export const formatClickableText = (text: string, type: string): string =>
  type === 'hashtag' || type === 'user' ? getTriggerSymbol(type) + text : text;

const singleQuotes = /[\u2018\u2019\u2032\u2035\u201B]/g;
/** Only the accents of European letters: other scripts would lose what tells their letters apart. */
const accents = /[\u0300-\u036F]/g;

/** Removes differences that do not matter in a search: accents, capitals, kinds of apostrophes. */
export const normalizeSearchString = (text: string | null | undefined): string =>
  (text ?? '').replace(singleQuotes, "'").normalize('NFD').replace(accents, '').normalize('NFC').toLowerCase().trim();

export const normalizeUsernameAndEmail = (text: string | null | undefined): string =>
  (text ?? '').trim().toLowerCase().replaceAll(' ', '');

/** Removes all spaces. Keyboards add one after each word that they complete. */
export const withoutSpaces = (text: string): string => text.trim().replaceAll(' ', '');

const localPart = /[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|"[^]+"/.source;
const domain = /\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,}/.source;
const emailAddress = new RegExp(`^(?:${localPart})@(?:${domain})$`, 'i');

export const isEmailValid = (text: string | null | undefined): boolean => emailAddress.test((text ?? '').trim());
