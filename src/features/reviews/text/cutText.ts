import { CHARACTER } from '@/app/utils/characters';

import type { Piece } from './parseText';

const LIMIT = 120;
const MARK = '...';

/** Where a text can be cut: at a space, or at any character of a script that has no spaces between words. */
const BREAK = /^(?:\s|\p{Script=Han}|\p{Script=Hiragana}|\p{Script=Katakana}|\p{Script=Thai})/u;

/** Finds characters that consist of several code units. Without any, the nth character is at index n. */
const COMPOSED = /[\p{M}\u200C\u200D\uD800-\uDFFF\u{10000}-\u{10FFFF}]/u;

const plainIndexes = Array.from({ length: LIMIT + 1 }, (_, index) => index);

/** The indexes at which the first characters begin, up to the first one beyond the limit. */
function findCharacterStarts(text: string): number[] {
  if (!COMPOSED.test(text.slice(0, LIMIT + 1))) return plainIndexes;
  const indexes: number[] = [];
  for (const { index } of text.matchAll(CHARACTER)) {
    indexes.push(index);
    if (indexes.length > LIMIT) break;
  }
  return indexes;
}

/**
 * Cuts a long text to 120 characters, including "..." at its end. If possible, the cut is between two words and not in
 * a link; a link that is cut still works. A text that fits is returned as the same array.
 */
export function cutText(pieces: Piece[]): Piece[] {
  const text = pieces.map((piece) => piece.text).join('');
  if (text.length <= LIMIT) return pieces;
  const indexes = findCharacterStarts(text);
  if (indexes.length <= LIMIT) return pieces;

  /** The same text with each link as a single word, so that no break is found inside a link. */
  const breakableText = pieces.map((piece) => (piece.url ? '_'.repeat(piece.text.length) : piece.text)).join('');
  // Some Chinese characters consist of two code units.
  const canBreakAt = (index = 0) => BREAK.test(breakableText.slice(index, index + 2));
  const hardCut = LIMIT - MARK.length;
  let cutAt = hardCut;
  while (cutAt > 0 && !canBreakAt(indexes[cutAt])) cutAt -= 1;

  const shown: Piece[] = [];
  // A text without any break is cut at the limit.
  let remaining = indexes[cutAt || hardCut] ?? 0;
  for (const piece of pieces) {
    if (remaining <= 0) break;
    shown.push({ ...piece, text: piece.text.slice(0, remaining) });
    remaining -= piece.text.length;
  }
  return [...shown, { text: MARK }];
}
