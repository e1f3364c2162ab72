/** A text of at most so many letters; what is longer ends in "...". */
export function shortened(text: string, length: number): string {
  const letters = [...text];
  return letters.length > length ? `${letters.slice(0, length - 3).join('')}...` : text;
}
