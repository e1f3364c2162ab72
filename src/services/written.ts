import { patience } from '@/api/doubt';
import { isSame } from '@/app/utils/changedFields';
import { now } from '@/platform/now';

interface Change {
  /** What stood there, and what came instead: nothing before a record was made, and once it is deleted. */
  before: unknown;
  after: unknown;
  at: number;
}

/** What this phone has changed a moment ago, by the ids of the records. */
export const written = new Map<string, Change[]>();

const recent = (id: string): Change[] => (written.get(id) ?? []).filter(({ at }) => at + patience.behind > now());

/** For whoever has heard that the server has taken a change. */
export const noteWritten = (id: string, before: unknown, after: unknown): void =>
  void written.set(id, [...recent(id), { before, after, at: now() }]);

type Fields = Readonly<Record<string, unknown>>;

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const nameOf = (row: unknown): unknown => (isFields(row) ? row._id : row);

/** The rows of a list by their ids, or by themselves where they are words. An absent list is an empty one. */
function rowsOf(list: unknown = []): Map<unknown, unknown> | undefined {
  const rows = Array.isArray(list) ? new Map(list.map((row) => [nameOf(row), row])) : undefined;
  return rows?.has(undefined) ? undefined : rows;
}

/**
 * One thing after a change, as it is `known` with the changes before that. Where it says what stood there before, the read is
 * behind, unless that has `told` what came instead.
 */
function caughtUp(known: unknown, { before, after }: Omit<Change, 'at'>, told?: unknown): unknown {
  if (told !== undefined && isSame(told, after)) return told;
  if (isSame(before, after)) return known;
  // What is absent is empty.
  if (isSame(known || undefined, before || undefined)) return after;
  const [knownRows, wereRows, areRows] = [known, before, after].map(rowsOf);
  if (knownRows && wereRows && areRows) {
    // Others may have added to the same list, or taken something out.
    const left = [...knownRows].filter(([name]) => areRows.has(name) || !wereRows.has(name));
    const added = [...areRows].filter(([name]) => !wereRows.has(name) && !knownRows.has(name));
    return [
      ...left.map(([name, row]) => caughtUp(row, { before: wereRows.get(name), after: areRows.get(name) })),
      ...added.map(([, row]) => row),
    ];
  }
  if (!isFields(known) || !isFields(before) || !isFields(after)) return known;
  const names = Object.keys({ ...before, ...after });
  const fields = names
    .map(
      (name) =>
        [name, caughtUp(known[name], { before: before[name], after: after[name] }, Object(told)[name])] as const,
    )
    // A shorter copy of a record says nothing of what it leaves out.
    .filter(([name, value]) => value !== undefined || name in known);
  return { ...known, ...Object.fromEntries(fields) };
}

/**
 * What a read has told of a record, or nothing where it knows none, with what this phone has changed there a moment ago.
 * Nothing comes back for one that was deleted here. Whatever else a read says, somebody else has done.
 */
export const asWritten = <Told>(id: string, told: Told): Told =>
  recent(id).reduce<unknown>(
    (known, change) => (change.after === undefined ? undefined : caughtUp(known, change, told)),
    told,
  ) as Told;
