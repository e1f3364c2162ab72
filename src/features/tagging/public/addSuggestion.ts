import { getTriggerSymbol } from '@/app/utils/text';
import type { MentionSuggestion } from '@/state/mentions/reducer';

import { getValueFromParts, type Part, type PartType, type Span } from './parts';

const defaultMentionStringGenerator = (trigger: string, name: string, id: string) => `${trigger}[${name}](${id})`;

/** The markup of a mention. Square brackets are its own signs: a name has round ones in their place. */
const getMentionValue = ({ id, name, type }: MentionSuggestion): string =>
  defaultMentionStringGenerator(
    getTriggerSymbol(type),
    name.replaceAll('[', '(').replaceAll(']', ')'),
    `${type}-${id}`,
  );

/** The annotated text with a mention in the place of what was typed for it, up to the end of the selection. */
export function generateValueWithAddedSuggestion(
  parts: readonly Part[],
  { trigger, isInsertSpaceAfterMention }: PartType,
  plainText: string,
  { end: cursor }: Span,
  suggestion: MentionSuggestion,
): string | undefined {
  const index = parts.findIndex(({ position }) => position.start <= cursor && cursor <= position.end);
  const part = parts[index];
  if (!part) return undefined;

  const end = cursor - part.position.start;
  const start = Math.max(part.text.lastIndexOf(trigger, end), 0);
  const isSpaceWanted = cursor === plainText.length || part.text.charAt(end) === '\n';
  return [
    getValueFromParts(parts.slice(0, index)),
    part.text.slice(0, start),
    getMentionValue(suggestion),
    isInsertSpaceAfterMention && isSpaceWanted ? ' ' : '',
    part.text.slice(end),
    getValueFromParts(parts.slice(index + 1)),
  ].join('');
}
