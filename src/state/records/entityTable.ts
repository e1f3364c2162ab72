import { weakMapMemoize } from '@reduxjs/toolkit';

import { getEntry } from '../getEntry';
import { referencedId } from './reference';

type Table<Entry> = Readonly<Record<string, Entry>>;

/** For an entry whose record has just come from the server. */
export const loaded = { isLoading: false, error: false };

/** Merges a patch into an entry. For an unknown record, the entry then holds nothing but the patch. */
export const patched = <Entry extends object | null>(
  table: Table<Entry>,
  id: string,
  patch: NoInfer<Partial<Entry>>,
): Record<string, Entry> => ({ ...table, [id]: { ...getEntry(table, id), ...patch } as Entry });

/** Keeps what is known of a record where an answer has only its id, or a shorter copy. */
function filledIn(value: unknown, before: unknown): unknown {
  if (Array.isArray(value) && Array.isArray(before)) {
    const known = new Map(before.map((one) => [referencedId(one), one]));
    return value.map((one) => filledIn(one, known.get(referencedId(one))));
  }
  const id = referencedId(value as string);
  if (!id || id !== referencedId(before as string) || typeof before !== 'object') return value;
  return typeof value === 'object' ? mergedRecord(before as object, value as object) : before;
}

/** Merges what an answer tells of a record into what is known of it. */
export function mergedRecord<Entry extends object>(known: Entry | null | undefined, update: Partial<Entry>): Entry {
  const before = known as Record<string, unknown> | null | undefined;
  const changes = Object.entries(update)
    .filter(([, value]) => value !== undefined)
    .map(([field, value]) => [field, filledIn(value, before?.[field])]);
  return { ...known, ...Object.fromEntries(changes) } as Entry;
}

/** For lists whose records have fewer fields than a record that is read by itself: merges them into the table. */
export const withPartialRecords = <Entry extends object | null>(
  table: Table<Entry>,
  records: readonly NoInfer<Entry & { _id: string }>[],
): Record<string, Entry> => ({
  ...table,
  ...Object.fromEntries(
    records.map((record) => [record._id, mergedRecord<Entry & object>(getEntry(table, record._id), record)]),
  ),
});

/** For lists of whole records, which replace those in the table. */
export const withRecords = <Entry>(
  table: Table<Entry>,
  records: readonly NoInfer<Entry & { _id: string }>[],
): Record<string, Entry> => ({
  ...table,
  ...Object.fromEntries(records.map((record) => [record._id, record])),
});

/** `complete`: the whole record was read, not only the fields that lists have. */
export const withWholeRecord = <Entry extends { complete?: boolean } | null>(
  table: Table<Entry>,
  record: NoInfer<Entry & { _id: string }>,
): Record<string, Entry> => ({ ...table, [record._id]: { ...record, ...loaded, complete: true } });

/** Notes the id for a short id, since links have only the short one. */
export const withSlug = (slugs: Table<string>, { slugId, _id }: { slugId?: string; _id: string }): Table<string> =>
  slugId ? { ...slugs, [slugId]: _id } : slugs;

/** The id for the short id in a link, which may have lost its leading zeros. Any other id is returned as it is. */
export const resolveId = (slugs: Table<string>, id: string): string => getEntry(slugs, id.padStart(8, '0')) ?? id;

/** Finds an entry by its id or by the short id of a link. */
export const findEntry = <Entry>(
  { all, slug }: { all: Table<Entry>; slug: Table<string> },
  id: string,
): Entry | undefined => getEntry(all, resolveId(slug, id));

/** The entries that a list of ids names: the same array as long as neither list nor table has changed. */
export const entriesOf: <Entry>(table: Table<Entry>, ids: readonly string[]) => NonNullable<Entry>[] = weakMapMemoize(
  <Entry>(table: Table<Entry>, ids: readonly string[]) =>
    ids.map((id) => getEntry(table, id)).filter((entry) => entry != null),
);
