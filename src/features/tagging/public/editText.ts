/*
 * Carries the mentions of a text through an edit of its plain form. The old and new text are
 * diffed: parts under unchanged stretches are kept, removed stretches drop out, and added ones
 * come in as plain text. Joining the results gives the new annotated text.
 */
import { getValueFromParts, generatePlainTextPart, type Part } from './parts';
import { diffText } from './textDiff';

/**
 * On a boundary between two parts, the start of a range belongs to the later part and its end,
 * with `isEndIncluded`, to the earlier one.
 */
const getPartIndexByCursor = (parts: readonly Part[], cursor: number, isEndIncluded = false): number =>
  parts.findIndex(({ position: { start, end } }) => start <= cursor && (isEndIncluded ? cursor <= end : cursor < end));

/** The parts within a range of the text. A mention that is only partly inside becomes plain text. */
function getPartsInterval(parts: readonly Part[], start: number, length: number): Part[] {
  const end = start + length;
  const firstIndex = getPartIndexByCursor(parts, start);
  const lastIndex = getPartIndexByCursor(parts, end, true);
  const first = parts[firstIndex];
  const last = parts[lastIndex];
  if (!first || !last) return [];

  const isFirstWhole = first.position.start === start && first.position.end <= end;
  const offset = start - first.position.start;
  const kept = [isFirstWhole ? first : generatePlainTextPart(first.text.slice(offset, offset + length))];
  if (lastIndex > firstIndex) {
    kept.push(...parts.slice(firstIndex + 1, lastIndex));
    const isLastWhole = last.position.end === end && last.position.start >= start;
    kept.push(isLastWhole ? last : generatePlainTextPart(last.text.slice(0, end - last.position.start)));
  }
  return kept;
}

/** Applies a change of the plain text to the annotated text, which keeps its mentions. */
export function generateValueFromPartsAndChangedText(
  parts: readonly Part[],
  plainText: string,
  changedText: string,
): string {
  // Counts in the old text, to which the part positions refer. Added text has no place there, so
  // it must not move this.
  let cursor = 0;
  const next = diffText(plainText, changedText).flatMap(({ kind, text }) => {
    if (kind === 'added') return generatePlainTextPart(text);
    const start = cursor;
    cursor += text.length;
    return kind === 'removed' ? [] : getPartsInterval(parts, start, text.length);
  });
  // Cut parts have positions that start at 0 again, which does no harm because joining reads only
  // text and data.
  return getValueFromParts(next);
}
