import { type Part, type PartType, PART_TYPES, type Span } from './parts';

/** The typed word by its trigger; empty right after the trigger, and nothing where no mention is being typed. */
export type Keywords = Partial<Record<PartType['trigger'], string>>;

/** Where the word begins that ends at the cursor. What stands behind the cursor is none of it; -1 where there is none. */
export const findTypedWord = (text: string, { trigger }: PartType, cursor: number): number =>
  text.slice(0, cursor).lastIndexOf(trigger);

/** What stands between the trigger and the cursor. */
function keywordAt(partType: PartType, { position }: Part, plainText: string, cursor: number): string | undefined {
  const triggerAt = findTypedWord(plainText, partType, cursor);
  if (triggerAt < position.start) return undefined;
  if (triggerAt > 0 && !/\s/.test(plainText.charAt(triggerAt - 1))) return undefined;
  const keyword = plainText.slice(triggerAt + 1, cursor);
  const blanks = keyword.split(' ').length - 1;
  return keyword.includes('\n') || blanks > (partType.allowedSpacesCount ?? 1) ? undefined : keyword;
}

/** What the person is typing behind a trigger, if the cursor stands in such a word. */
export function getMentionPartSuggestionKeywords(
  parts: readonly Part[],
  plainText: string,
  { start, end: cursor }: Span,
  partTypes: readonly PartType[],
): Keywords {
  const part = parts.find(({ position }) => position.start < cursor && cursor <= position.end);
  if (start !== cursor || !part || part.data) return {};
  return Object.fromEntries(
    partTypes.map((partType) => [partType.trigger, keywordAt(partType, part, plainText, cursor)]),
  );
}

/** The keyword that is looked up. */
export function getSearchKeywordFromKeywords(keywords: Keywords) {
  const partTypeIndex = PART_TYPES.findIndex(({ trigger }) => keywords[trigger]);
  const trigger = PART_TYPES[partTypeIndex]?.trigger;
  return trigger ? { keyword: keywords[trigger], trigger, partTypeIndex } : {};
}
