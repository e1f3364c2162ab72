/** Cuts a text to at most `length` letters, including the "..." at the end of a text that was longer. */
export function shortened(text: string, length: number): string {
  const letters = [...text];
  return letters.length > length ? `${letters.slice(0, length - 3).join('')}...` : text;
}
