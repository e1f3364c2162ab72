import { patience } from '@/api/doubt';
import { isSame } from '@/app/utils/changedFields';
import { now } from '@/platform/now';

/*
 * The server answers reads from replicas, which may lack the changes of the last few seconds. Such an answer would undo
 * on the screen what the member has just saved. So this file remembers for 15 seconds which changes of this phone the
 * server has accepted, and corrects the answers. `keepChanges.ts` deals with changes during a request.
 */

interface Change {
  /** The values before and after the change: undefined before a record was made, and after it was deleted. */
  before: unknown;
  after: unknown;
  at: number;
}

/** The latest changes by the id of their record, or by the id that reads of a list pass to `read`. */
export const acceptedChanges = new Map<string, Change[]>();

const recentChanges = (id: string): Change[] =>
  (acceptedChanges.get(id) ?? []).filter(({ at }) => at + patience.behind > now());

/** Call this when the server has accepted a change. */
export const noteAcceptedChange = (id: string, before: unknown, after: unknown): void =>
  void acceptedChanges.set(id, [...recentChanges(id), { before, after, at: now() }]);

type Fields = Readonly<Record<string, unknown>>;

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const rowIdOf = (row: unknown): unknown => (isFields(row) ? row._id : row);

/**
 * The rows of a list by their ids, or by themselves if they are plain values. An absent list counts as empty. Returns
 * undefined for anything else, and for a list with rows that have no id.
 */
function rowsOf(list: unknown = []): Map<unknown, unknown> | undefined {
  const rows = Array.isArray(list) ? new Map(list.map((row) => [rowIdOf(row), row])) : undefined;
  return rows?.has(undefined) ? undefined : rows;
}

/**
 * Applies a change to a value that was read. If the value is still the one from before the change, the read is behind,
 * and the new value is returned. Lists are compared row by row, and records field by field.
 */
function bringUpToDate(value: unknown, { before, after }: Omit<Change, 'at'>): unknown {
  if (isSame(before, after)) return value;
  // Absent and empty values count as the same.
  if (isSame(value || undefined, before || undefined)) return after;
  const [rowsRead, rowsBefore, rowsAfter] = [value, before, after].map(rowsOf);
  // Some answers leave a list out. That does not mean that the list is empty now.
  const isLeftOut = !value && Boolean(rowsBefore?.size);
  if (rowsRead && rowsBefore && rowsAfter && !isLeftOut) {
    // Others may also have added to the list, or removed from it.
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
    // Some answers hold only part of a record. That does not mean that the other fields are empty now.
    .filter(([name, field]) => field !== undefined || name in value);
  return { ...value, ...Object.fromEntries(fields) };
}

/**
 * Applies what this phone has just changed to the answer of a read. The answer is undefined if the server does not know
 * the record: one that was just created here is returned all the same. For one that was deleted here, returns
 * undefined.
 */
export const withAcceptedChanges = <Answer>(id: string, answer: Answer): Answer =>
  recentChanges(id).reduce<unknown>(
    (known, change) => (change.after === undefined ? undefined : bringUpToDate(known, change)),
    answer,
  ) as Answer;
