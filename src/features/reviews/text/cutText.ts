import { CHARACTER } from '@/app/utils/characters';

import type { Piece } from './parseText';

const LIMIT = 120;
const MARK = '...';

/** Between the signs of these scripts a line may end anywhere. */
const BREAK = /^(?:\s|\p{Script=Han}|\p{Script=Hiragana}|\p{Script=Katakana}|\p{Script=Thai})/u;

/** Where no character is written with more than one sign, there is nothing to look for. */
const COMPOSED = /[\p{M}\u200C\u200D\uD800-\uDFFF\u{10000}-\u{10FFFF}]/u;

const plainIndexes = Array.from({ length: LIMIT + 1 }, (_, index) => index);

/** Where the first characters of a text begin, and the one behind the limit, if there is one. */
function beginnings(text: string): number[] {
  if (!COMPOSED.test(text.slice(0, LIMIT + 1))) return plainIndexes;
  const indexes: number[] = [];
  for (const { index } of text.matchAll(CHARACTER)) {
    indexes.push(index);
    if (indexes.length > LIMIT) break;
  }
  return indexes;
}

/**
 * The beginning of a long text with "..." at its end, 120 characters at most. It ends between two words, and
 * what leads somewhere still leads there when it is cut. A text that fits is given back as it is.
 */
export function cutText(pieces: Piece[]): Piece[] {
  const text = pieces.map((piece) => piece.text).join('');
  if (text.length <= LIMIT) return pieces;
  const indexes = beginnings(text);
  if (indexes.length <= LIMIT) return pieces;

  /** The same text, with nowhere to cut in the names of mentions. */
  const breaks = pieces.map((piece) => (piece.url ? '_'.repeat(piece.text.length) : piece.text)).join('');
  const hardCut = LIMIT - MARK.length;
  let count = hardCut;
  while (count > 0 && !BREAK.test(breaks.slice(indexes[count], (indexes[count] ?? 0) + 2))) count -= 1;

  const shown: Piece[] = [];
  let rest = indexes[count || hardCut] ?? 0;
  for (const piece of pieces) {
    if (rest <= 0) break;
    shown.push({ ...piece, text: piece.text.slice(0, rest) });
    rest -= piece.text.length;
  }
  return [...shown, { text: MARK }];
}
