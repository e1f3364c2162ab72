import { Link } from './Link';
import type { Piece } from './parseText';

/** Words, and links between them; stands inside a text. */
export const Pieces = ({ pieces }: { pieces: readonly Piece[] }) =>
  pieces.map((piece, index) => (piece.url ? <Link key={index} text={piece.text} url={piece.url} /> : piece.text));
