const LARGEST = 38;

/** How wide the letters of the heavy headline font are, in parts of its size. */
function widthOf(letter: string): number {
  if (/[mw\u2e80-\uffef]/i.test(letter)) return 1;
  return /[fijlrt\s.,:!'’-]/.test(letter) ? 0.42 : 0.68;
}

/**
 * The size at which each of these pieces keeps to one line: some languages say the same in longer
 * words. Phones alone could shrink a text by themselves, and only after it has been seen.
 */
export function headlineSize(pieces: string[], room: number): number {
  const widths = pieces.map((piece) => [...piece].reduce((sum, letter) => sum + widthOf(letter), 0));
  return Math.min(LARGEST, Math.floor(room / Math.max(...widths)));
}
