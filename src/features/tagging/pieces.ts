import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import type { ColouredPiece } from '@/platform/colouredInput.types';

import type { Part } from './public/parts';

const color = COLORS.omnivore;

const isNotEmpty = ({ text }: ColouredPiece) => text !== '';

/** Cuts a text before and after each occurrence of the link. */
const splitAtLink = (link: string, text: string): ColouredPiece[] =>
  text.split(link).flatMap((rest, index) => (index ? [{ text: link, color }, { text: rest }] : [{ text: rest }]));

/** Colours the links in pieces that have no colour yet. */
const highlightLinks = (pieces: ColouredPiece[], links: readonly string[]): ColouredPiece[] =>
  links
    .filter(Boolean)
    .reduce((done, link) => done.flatMap((piece) => (piece.color ? [piece] : splitAtLink(link, piece.text))), pieces)
    .filter(isNotEmpty);

/** The text as the field draws it, with coloured mentions and links. */
export const colouredPieces = (
  parts: readonly Pick<Part, 'text' | 'data'>[],
  links: readonly string[] = [],
): ColouredPiece[] =>
  highlightLinks(
    parts.map(({ text, data }) => (data ? { text, color } : { text })),
    links,
  );

/** In parentheses, so that `split` keeps the mentions: they are then at the odd indexes. */
const mention = /(@[\w-]+|#[\p{L}\p{M}\p{N}_]+)/u;

const pieceOf = (text: string): ColouredPiece =>
  text.startsWith('@') ? { text, color, fontFamily: FONTS.Montserrat[600] } : { text, color };

/** For texts that store no mentions: colours links, and everything that looks like a mention. */
export const highlightSpecialText = (text: string, links: readonly string[]): ColouredPiece[] =>
  highlightLinks([{ text }], links)
    .flatMap((piece) =>
      piece.color
        ? [piece]
        : piece.text.split(mention).map((part, index) => (index % 2 ? pieceOf(part) : { text: part })),
    )
    .filter(isNotEmpty);
