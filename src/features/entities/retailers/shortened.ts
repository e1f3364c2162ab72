/** Cuts a text to at most `length` letters; one that is longer ends in "...". */
export function shortened(text: string, length: number): string {
  const letters = [...text];
  return letters.length > length ? `${letters.slice(0, length - 3).join('')}...` : text;
}
