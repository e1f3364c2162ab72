import { Link } from './Link';
import type { Piece } from './parseText';

/** Plain text with links. Render it inside a `CustomText`. */
export const Pieces = ({ pieces }: { pieces: readonly Piece[] }) =>
  pieces.map((piece, index) => (piece.url ? <Link key={index} text={piece.text} url={piece.url} /> : piece.text));
