/** A part of a diff: text that both versions have, or only one of them. */
export interface DiffPart {
  kind: 'unchanged' | 'removed' | 'added';
  text: string;
}

/** The time grows with the product of both lengths. Beyond this, the whole changed part counts as replaced. */
const MAX_COMPARISONS = 1_000_000;

function countShared(before: string, after: string, step: 1 | -1): number {
  const maxCount = Math.min(before.length, after.length);
  const characterAt = (text: string, index: number) => text.at(step === 1 ? index : -1 - index);
  let count = 0;
  while (count < maxCount && characterAt(before, count) === characterAt(after, count)) count += 1;
  return count;
}

/** The smallest diff between two texts. */
function compare(before: string, after: string): DiffPart[] {
  const replaced: DiffPart[] = [
    { kind: 'removed', text: before },
    { kind: 'added', text: after },
  ];
  if (!before || !after || before.length * after.length > MAX_COMPARISONS) return replaced;

  // For every x and y: how many characters the rest of `before` from x and the rest of `after` from y have in common,
  // in the same order.
  const width = after.length + 1;
  const commonLengths = new Uint16Array((before.length + 1) * width);
  const commonLengthFrom = (x: number, y: number) => commonLengths[x * width + y] ?? 0;
  for (let x = before.length - 1; x >= 0; x -= 1) {
    for (let y = after.length - 1; y >= 0; y -= 1) {
      commonLengths[x * width + y] =
        before[x] === after[y]
          ? commonLengthFrom(x + 1, y + 1) + 1
          : Math.max(commonLengthFrom(x + 1, y), commonLengthFrom(x, y + 1));
    }
  }

  const parts: DiffPart[] = [];
  const addCharacter = (kind: DiffPart['kind'], character = '') => {
    const last = parts.at(-1);
    if (last?.kind === kind) last.text += character;
    else parts.push({ kind, text: character });
  };
  // Goes through both texts, always on the side that keeps the most in common.
  let [x, y] = [0, 0];
  while (x < before.length || y < after.length) {
    if (x < before.length && before[x] === after[y]) {
      addCharacter('unchanged', before[x]);
      x += 1;
      y += 1;
    } else if (y === after.length || (x < before.length && commonLengthFrom(x + 1, y) >= commonLengthFrom(x, y + 1))) {
      addCharacter('removed', before[x]);
      x += 1;
    } else {
      addCharacter('added', after[y]);
      y += 1;
    }
  }
  return parts;
}

/** The diff between two versions of a text, in order. */
export function diffText(before: string, after: string): DiffPart[] {
  const start = countShared(before, after, 1);
  const end = countShared(before.slice(start), after.slice(start), -1);
  const parts: DiffPart[] = [
    { kind: 'unchanged', text: after.slice(0, start) },
    ...compare(before.slice(start, before.length - end), after.slice(start, after.length - end)),
    { kind: 'unchanged', text: after.slice(after.length - end) },
  ];
  return parts.filter(({ text }) => text !== '');
}
