/** A part of an address as people read it; one with a broken "%" stays as it was sent. */
export function decoded(text: string, decode: (text: string) => string = decodeURIComponent): string {
  try {
    return decode(text);
  } catch {
    return text;
  }
}
