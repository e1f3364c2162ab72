/** Reads an address as the platform does; nothing for what is none. Phones do not always know `URL.canParse`. */
export function parseAddress(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}
