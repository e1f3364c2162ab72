const LARGEST = 38;

/** The width of a letter in the heavy headline font, as a share of the font size. */
function widthOf(letter: string): number {
  if (/[mw\u2e80-\uffef]/i.test(letter)) return 1;
  return /[fijlrt\s.,:!'’-]/.test(letter) ? 0.42 : 0.68;
}

/**
 * The font size at which each of these pieces fits into one line, also in languages with longer words.
 * (`adjustsFontSizeToFit` works on phones alone, and only after the text has been seen.)
 */
export function headlineSize(pieces: string[], room: number): number {
  const widths = pieces.map((piece) => [...piece].reduce((sum, letter) => sum + widthOf(letter), 0));
  return Math.min(LARGEST, Math.floor(room / Math.max(...widths)));
}
