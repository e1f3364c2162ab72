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
export const acceptedChanges = new Map<string, Change[]>();

const recentChanges = (id: string): Change[] =>
  (acceptedChanges.get(id) ?? []).filter(({ at }) => at + patience.behind > now());

/** Call this when the server has taken a change. */
export const noteAcceptedChange = (id: string, before: unknown, after: unknown): void =>
  void acceptedChanges.set(id, [...recentChanges(id), { before, after, at: now() }]);

type Fields = Readonly<Record<string, unknown>>;

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const rowIdOf = (row: unknown): unknown => (isFields(row) ? row._id : row);

/** The rows of a list by their ids, or by themselves if they are plain values. An absent list counts as empty. */
function rowsOf(list: unknown = []): Map<unknown, unknown> | undefined {
  const rows = Array.isArray(list) ? new Map(list.map((row) => [rowIdOf(row), row])) : undefined;
  return rows?.has(undefined) ? undefined : rows;
}

/** Brings a value that was read up to date: if it is still the one from before the change, the read is behind. */
function bringUpToDate(value: unknown, { before, after }: Omit<Change, 'at'>): unknown {
  if (isSame(before, after)) return value;
  // Absent and empty values count as the same.
  if (isSame(value || undefined, before || undefined)) return after;
  const [rowsRead, rowsBefore, rowsAfter] = [value, before, after].map(rowsOf);
  if (rowsRead && rowsBefore && rowsAfter && (value || !rowsBefore.size)) {
    // Row by row, since others may also have added to the list or removed from it.
    const remaining = [...rowsRead].filter(([id]) => rowsAfter.has(id) || !rowsBefore.has(id));
    const added = [...rowsAfter].filter(([id]) => !rowsBefore.has(id) && !rowsRead.has(id));
    return [
      ...remaining.map(([id, row]) => bringUpToDate(row, { before: rowsBefore.get(id), after: rowsAfter.get(id) })),
      ...added.map(([, row]) => row),
    ];
  }
  if (!isFields(value) || !isFields(before) || !isFields(after)) return value;
  const names = Object.keys({ ...before, ...after });
  const fields = names
    .map((name) => [name, bringUpToDate(value[name], { before: before[name], after: after[name] })] as const)
    // Some answers have only part of a record: what they leave out has not been cleared.
    .filter(([name, field]) => field !== undefined || name in value);
  return { ...value, ...Object.fromEntries(fields) };
}

/**
 * Applies what this phone has just changed to a record that was read, or to undefined if the server does not know it.
 * Returns undefined for a record that was deleted here. Any other difference is somebody else's change, and stays.
 */
export const withAcceptedChanges = <Answer>(id: string, answer: Answer): Answer =>
  recentChanges(id).reduce<unknown>(
    (known, change) => (change.after === undefined ? undefined : bringUpToDate(known, change)),
    answer,
  ) as Answer;
