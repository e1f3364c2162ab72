/** `new URL(text)`, but nothing if the text is no address. Not all phones have `URL.canParse`. */
export function parseAddress(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}
