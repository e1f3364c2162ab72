/** Decodes a part of an address. One with an invalid "%" stays as it was sent. */
export function decoded(text: string, decode: (text: string) => string = decodeURIComponent): string {
  try {
    return decode(text);
  } catch {
    return text;
  }
}
