import { getTriggerSymbol } from '@/app/utils/text';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';

import { findTriggerIndex } from './keywords';
import { getValueFromParts, type Part, type PartType, type Span } from './parts';

const defaultMentionStringGenerator = (trigger: string, name: string, id: string) => `${trigger}[${name}](${id})`;

/** The markup of a mention: `@[name](id)`. Square brackets would end the name, so they become round. */
const getMentionValue = ({ id, name, type }: MentionSuggestion): string =>
  defaultMentionStringGenerator(
    getTriggerSymbol(type),
    name.replaceAll('[', '(').replaceAll(']', ')'),
    `${type}-${id}`,
  );

/** The annotated text, with the typed word replaced by a mention. Undefined if there is no such word. */
export function generateValueWithAddedSuggestion(
  parts: readonly Part[],
  partType: PartType,
  plainText: string,
  { end: cursor }: Span,
  suggestion: MentionSuggestion,
): string | undefined {
  const index = parts.findIndex(({ position }) => position.start <= cursor && cursor <= position.end);
  const part = parts[index];
  const end = cursor - (part?.position.start ?? 0);
  const start = findTriggerIndex(part?.text ?? '', partType, end);
  if (!part || start < 0) return undefined;

  const isSpaceWanted = cursor === plainText.length || part.text.charAt(end) === '\n';
  return [
    getValueFromParts(parts.slice(0, index)),
    part.text.slice(0, start),
    getMentionValue(suggestion),
    partType.isInsertSpaceAfterMention && isSpaceWanted ? ' ' : '',
    part.text.slice(end),
    getValueFromParts(parts.slice(index + 1)),
  ].join('');
}
