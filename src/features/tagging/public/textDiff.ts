/** A part of a diff: text that both versions have, or only one of them. */
export interface DiffPart {
  kind: 'unchanged' | 'removed' | 'added';
  text: string;
}

/** The time grows with the product of both lengths. Beyond this, the whole changed part counts as replaced. */
const MOST_COMPARISONS = 1_000_000;

function countShared(before: string, after: string, step: 1 | -1): number {
  const most = Math.min(before.length, after.length);
  const letterOf = (text: string, place: number) => text.at(step === 1 ? place : -1 - place);
  let count = 0;
  while (count < most && letterOf(before, count) === letterOf(after, count)) count += 1;
  return count;
}

/** The smallest diff between two texts. */
function compare(before: string, after: string): DiffPart[] {
  const replaced: DiffPart[] = [
    { kind: 'removed', text: before },
    { kind: 'added', text: after },
  ];
  if (!before || !after || before.length * after.length > MOST_COMPARISONS) return replaced;

  // The length of the longest common subsequence of both texts, from each place on.
  const width = after.length + 1;
  const shared = new Uint16Array((before.length + 1) * width);
  const sharedFrom = (x: number, y: number) => shared[x * width + y] ?? 0;
  for (let x = before.length - 1; x >= 0; x -= 1) {
    for (let y = after.length - 1; y >= 0; y -= 1) {
      shared[x * width + y] =
        before[x] === after[y] ? sharedFrom(x + 1, y + 1) + 1 : Math.max(sharedFrom(x + 1, y), sharedFrom(x, y + 1));
    }
  }

  const parts: DiffPart[] = [];
  const note = (kind: DiffPart['kind'], letter = '') => {
    const last = parts.at(-1);
    if (last?.kind === kind) last.text += letter;
    else parts.push({ kind, text: letter });
  };
  let [x, y] = [0, 0];
  while (x < before.length || y < after.length) {
    if (x < before.length && before[x] === after[y]) {
      note('unchanged', before[x]);
      x += 1;
      y += 1;
    } else if (y === after.length || (x < before.length && sharedFrom(x + 1, y) >= sharedFrom(x, y + 1))) {
      note('removed', before[x]);
      x += 1;
    } else {
      note('added', after[y]);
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
