import { COLORS } from '@/app/constants/colors';
import type { ColouredPiece } from '@/platform/colouredInput.types';

import type { Part } from './public/parts';

const color = COLORS.omnivore;

/** Cuts a text before and behind each occurrence of the link. */
const cutOut = (link: string, text: string): ColouredPiece[] =>
  text.split(link).flatMap((rest, index) => (index ? [{ text: link, color }, { text: rest }] : [{ text: rest }]));

/** The text as the field draws it: mentions and links stand out. */
export function colouredPieces(
  parts: readonly Pick<Part, 'text' | 'data'>[],
  links: readonly string[],
): ColouredPiece[] {
  const pieces: ColouredPiece[] = parts.map(({ text, data }) => (data ? { text, color } : { text }));
  return links
    .filter(Boolean)
    .reduce((done, link) => done.flatMap((piece) => (piece.color ? [piece] : cutOut(link, piece.text))), pieces)
    .filter(({ text }) => text !== '');
}
