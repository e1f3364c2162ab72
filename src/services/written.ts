import { patience } from '@/api/doubt';
import { isSame } from '@/app/utils/changedFields';
import { now } from '@/platform/now';

interface Change {
  /** The values before and after the change: undefined before a record was made, and after it was deleted. */
  before: unknown;
  after: unknown;
  at: number;
}

/** What this phone has changed a moment ago, by the ids of the records. */
export const written = new Map<string, Change[]>();

const recent = (id: string): Change[] => (written.get(id) ?? []).filter(({ at }) => at + patience.behind > now());

/** Call this when the server has taken a change. */
export const noteWritten = (id: string, before: unknown, after: unknown): void =>
  void written.set(id, [...recent(id), { before, after, at: now() }]);

type Fields = Readonly<Record<string, unknown>>;

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const nameOf = (row: unknown): unknown => (isFields(row) ? row._id : row);

/** The rows of a list by their ids, or by themselves if they are plain values. An absent list counts as empty. */
function rowsOf(list: unknown = []): Map<unknown, unknown> | undefined {
  const rows = Array.isArray(list) ? new Map(list.map((row) => [nameOf(row), row])) : undefined;
  return rows?.has(undefined) ? undefined : rows;
}

/** Brings one value of a read up to date: if it is still the one from before the change, the read is behind. */
function caughtUp(told: unknown, { before, after }: Omit<Change, 'at'>): unknown {
  if (isSame(before, after)) return told;
  // Absent and empty values count as the same.
  if (isSame(told || undefined, before || undefined)) return after;
  const [toldRows, wereRows, areRows] = [told, before, after].map(rowsOf);
  if (toldRows && wereRows && areRows && (told || !wereRows.size)) {
    // Others may have added to the same list, or taken something out.
    const left = [...toldRows].filter(([name]) => areRows.has(name) || !wereRows.has(name));
    const added = [...areRows].filter(([name]) => !wereRows.has(name) && !toldRows.has(name));
    return [
      ...left.map(([name, row]) => caughtUp(row, { before: wereRows.get(name), after: areRows.get(name) })),
      ...added.map(([, row]) => row),
    ];
  }
  if (!isFields(told) || !isFields(before) || !isFields(after)) return told;
  const names = Object.keys({ ...before, ...after });
  const fields = names
    .map((name) => [name, caughtUp(told[name], { before: before[name], after: after[name] })] as const)
    // A shorter copy of a record says nothing of what it leaves out.
    .filter(([name, value]) => value !== undefined || name in told);
  return { ...told, ...Object.fromEntries(fields) };
}

/**
 * Applies what this phone has just changed to what a read says of a record (undefined if the read does not know it).
 * Returns undefined for a record that was deleted here. Any other difference is somebody else's change, and stays.
 */
export const asWritten = <Told>(id: string, told: Told): Told =>
  recent(id).reduce<unknown>(
    (known, change) => (change.after === undefined ? undefined : caughtUp(known, change)),
    told,
  ) as Told;
