import { COLORS } from '@/app/constants/colors';
import type { ColouredPiece } from '@/platform/colouredInput.types';

import type { Part } from './public/parts';

const color = COLORS.omnivore;

const isNotEmpty = ({ text }: ColouredPiece) => text !== '';

/** Cuts a text before and behind each occurrence of the link. */
const cutOut = (link: string, text: string): ColouredPiece[] =>
  text.split(link).flatMap((rest, index) => (index ? [{ text: link, color }, { text: rest }] : [{ text: rest }]));

/** What has its colour already stays as it is. */
const highlightLinks = (pieces: ColouredPiece[], links: readonly string[]): ColouredPiece[] =>
  links
    .filter(Boolean)
    .reduce((done, link) => done.flatMap((piece) => (piece.color ? [piece] : cutOut(link, piece.text))), pieces)
    .filter(isNotEmpty);

/** The text as the field draws it: mentions and links stand out. */
export const colouredPieces = (
  parts: readonly Pick<Part, 'text' | 'data'>[],
  links: readonly string[],
): ColouredPiece[] =>
  highlightLinks(
    parts.map(({ text, data }) => (data ? { text, color } : { text })),
    links,
  );

const typedTag = /(@[\w-]+|#[\p{L}\p{M}\p{N}_]+)/u;

/** A text that keeps no mentions: whatever reads like one stands out, too. */
export const highlightSpecialText = (text: string, links: readonly string[]): ColouredPiece[] =>
  highlightLinks([{ text }], links)
    .flatMap((piece) =>
      piece.color
        ? [piece]
        : piece.text.split(typedTag).map((part, index) => (index % 2 ? { text: part, color } : { text: part })),
    )
    .filter(isNotEmpty);
