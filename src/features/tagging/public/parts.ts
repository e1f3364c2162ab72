import { findMarkup, type Markup } from '@/app/utils/annotatedText';

/** A kind of mention, by the character that starts it. */
export interface PartType {
  trigger: '@' | '#';
  isInsertSpaceAfterMention: boolean;
  /** How many spaces the typed name may have. */
  allowedSpacesCount?: number;
}

/** The order matters: if there is a keyword after both triggers, the one after "@" is searched for. */
export const PART_TYPES: readonly PartType[] = [
  { trigger: '@', isInsertSpaceAfterMention: true },
  { trigger: '#', isInsertSpaceAfterMention: true },
];

/** A range of the plain text in code units, as text fields count. `end` is exclusive. */
export interface Span {
  start: number;
  end: number;
}

/** A mention, or the plain text between two of them. */
export interface Part {
  text: string;
  position: Span;
  partType?: PartType;
  data?: Pick<Markup, 'original' | 'trigger' | 'name' | 'id'>;
}

/** A text without its markup, and the parts that make it up. */
export interface ParsedText {
  plainText: string;
  parts: Part[];
}

export const generatePlainTextPart = (text: string, start = 0): Part => ({
  text,
  position: { start, end: start + text.length },
});

const isBrand = (original: string) => original.includes('brand-');

/** Brands are shown without the "@" with which they are typed. */
function generateMentionPart(partType: PartType, { original, trigger, name, id }: Markup, start: number): Part {
  const text = isBrand(original) ? name : trigger + name;
  return { ...generatePlainTextPart(text, start), partType, data: { original, trigger, name, id } };
}

/**
 * Parses an annotated text, one kind of mention after the other: what is between the mentions of the first kind is
 * parsed for the others. `start` is the position of `value` in the whole plain text.
 */
export function parseValue(
  value: string | null | undefined,
  [partType, ...others]: readonly PartType[],
  start = 0,
): ParsedText {
  const text = value ?? '';
  if (!partType) return { plainText: text, parts: [generatePlainTextPart(text, start)] };
  const markups = findMarkup(text);
  if (markups.length === 0) return parseValue(text, others, start);

  const parsed: ParsedText = { plainText: '', parts: [] };
  const add = ({ plainText, parts }: ParsedText) => {
    parsed.plainText += plainText;
    parsed.parts.push(...parts);
  };
  const addRest = (rest: string) => add(parseValue(rest, others, start + parsed.plainText.length));

  const first = markups[0]?.index ?? 0;
  if (first > 0) addRest(text.slice(0, first));
  markups.forEach((markup, markupIndex) => {
    const { original, index, trigger } = markup;
    if (trigger === partType.trigger) {
      const part = generateMentionPart(partType, markup, start + parsed.plainText.length);
      add({ plainText: part.text, parts: [part] });
    } else addRest(original);
    const end = index + original.length;
    if (end < text.length) addRest(text.slice(end, markups[markupIndex + 1]?.index));
  });
  return parsed;
}

/** The annotated text that the parts were made from. */
export const getValueFromParts = (parts: readonly Part[]): string =>
  parts.map(({ text, data }) => data?.original ?? text).join('');
