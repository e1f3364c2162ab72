/** One character as people see it: a flag or a family is one, however many code points it consists of. */
export const CHARACTER =
  /\p{Regional_Indicator}{2}|[^](?:[\p{M}\p{Emoji_Modifier}\u200C\u{E0020}-\u{E007F}]|\u200D\p{Extended_Pictographic}?)*/gu;

/** Cuts a text to at most `limit` code units, without cutting a character in half. */
export function withinLimit(text: string, limit: number): string {
  if (text.length <= limit) return text;
  let end = 0;
  for (const [character] of text.matchAll(CHARACTER)) {
    if (end + character.length > limit) break;
    end += character.length;
  }
  return text.slice(0, end);
}
