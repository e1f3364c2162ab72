import { type Part, type PartType, PART_TYPES, type Span } from './parts';

/** The typed word by its trigger: empty right after the trigger, undefined where no mention is being typed. */
export type Keywords = Partial<Record<PartType['trigger'], string>>;

/** The index of the last trigger before the cursor, or -1. */
export const findTriggerIndex = (text: string, { trigger }: PartType, cursor: number): number =>
  text.slice(0, cursor).lastIndexOf(trigger);

/** The word between the trigger and the cursor, or undefined if it cannot be a mention. */
function keywordAt(partType: PartType, { position }: Part, plainText: string, cursor: number): string | undefined {
  const triggerAt = findTriggerIndex(plainText, partType, cursor);
  if (triggerAt < position.start) return undefined;
  if (triggerAt > 0 && !/\s/.test(plainText.charAt(triggerAt - 1))) return undefined;
  const keyword = plainText.slice(triggerAt + 1, cursor);
  const blanks = keyword.split(' ').length - 1;
  return keyword.includes('\n') || blanks > (partType.allowedSpacesCount ?? 1) ? undefined : keyword;
}

/** The words between each trigger and the cursor. There are none in a mention, or while a part of the text is selected. */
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

/** Picks the keyword for which suggestions are searched. */
export function getSearchKeywordFromKeywords(keywords: Keywords) {
  const partTypeIndex = PART_TYPES.findIndex(({ trigger }) => keywords[trigger]);
  const trigger = PART_TYPES[partTypeIndex]?.trigger;
  return trigger ? { keyword: keywords[trigger], trigger, partTypeIndex } : {};
}
