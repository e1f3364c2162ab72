/** Characters as people see them: a flag or a family is one, however many signs it is written with. */
export const CHARACTER =
  /\p{Regional_Indicator}{2}|[^](?:[\p{M}\p{Emoji_Modifier}\u200C\u{E0020}-\u{E007F}]|\u200D\p{Extended_Pictographic}?)*/gu;

/** As much of a text as fits. A character at the border is left out, not cut in half. */
export function withinLimit(text: string, limit: number): string {
  if (text.length <= limit) return text;
  let end = 0;
  for (const [character] of text.matchAll(CHARACTER)) {
    if (end + character.length > limit) break;
    end += character.length;
  }
  return text.slice(0, end);
}
