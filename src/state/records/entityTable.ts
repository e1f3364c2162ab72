import { weakMapMemoize } from '@reduxjs/toolkit';

import { ownEntry } from '../ownEntry';
import { referencedId } from './reference';

type Table<Entry> = Readonly<Record<string, Entry>>;

/** Of an entry whose record has just come from the server. */
export const arrived = { isLoading: false, error: false };

/** Lays a patch over what is known of a record; of an unknown one only the patch is known then. */
export const patched = <Entry extends object | null>(
  table: Table<Entry>,
  id: string,
  patch: NoInfer<Partial<Entry>>,
): Record<string, Entry> => ({ ...table, [id]: { ...ownEntry(table, id), ...patch } as Entry });

/** Where an answer has only the id of a record, or a shorter copy, what is known of it stays. */
function filledIn(value: unknown, before: unknown): unknown {
  if (Array.isArray(value) && Array.isArray(before)) {
    const known = new Map(before.map((one) => [referencedId(one), one]));
    return value.map((one) => filledIn(one, known.get(referencedId(one))));
  }
  const id = referencedId(value as string);
  if (!id || id !== referencedId(before as string) || typeof before !== 'object') return value;
  return typeof value === 'object' ? laidOver(before as object, value as object) : before;
}

/** What is told of a record now, and what is known of it beside that. */
export function laidOver<Entry extends object>(known: Entry | null | undefined, told: Partial<Entry>): Entry {
  const before = known as Record<string, unknown> | null | undefined;
  const news = Object.entries(told)
    .filter(([, value]) => value !== undefined)
    .map(([field, value]) => [field, filledIn(value, before?.[field])]);
  return { ...known, ...Object.fromEntries(news) } as Entry;
}

/** For lists that tell less of a record than its own page does. */
export const withListed = <Entry extends object | null>(
  table: Table<Entry>,
  records: readonly NoInfer<Entry & { _id: string }>[],
): Record<string, Entry> => ({
  ...table,
  ...Object.fromEntries(
    records.map((record) => [record._id, laidOver<Entry & object>(ownEntry(table, record._id), record)]),
  ),
});

/** For lists that tell all of their records: these take the place of what was known of them. */
export const withRecords = <Entry>(
  table: Table<Entry>,
  records: readonly NoInfer<Entry & { _id: string }>[],
): Record<string, Entry> => ({
  ...table,
  ...Object.fromEntries(records.map((record) => [record._id, record])),
});

/** `complete`: the whole record was read, not only what lists bring of it. */
export const withWholeRecord = <Entry extends { complete?: boolean } | null>(
  table: Table<Entry>,
  record: NoInfer<Entry & { _id: string }>,
): Record<string, Entry> => ({ ...table, [record._id]: { ...record, ...arrived, complete: true } });

/** Links carry short ids; a single record that came from the server tells whose they are. */
export const withSlug = (slugs: Table<string>, { slugId, _id }: { slugId?: string; _id: string }): Table<string> =>
  slugId ? { ...slugs, [slugId]: _id } : slugs;

/** The id behind the short one of a link, which may have lost the zeros at its beginning. */
export const longIdOf = (slugs: Table<string>, id: string): string => ownEntry(slugs, id.padStart(8, '0')) ?? id;

/** Finds an entry by its id or by the short id of a link. */
export const findEntry = <Entry>(
  { all, slug }: { all: Table<Entry>; slug: Table<string> },
  id: string,
): Entry | undefined => ownEntry(all, longIdOf(slug, id));

/** The entries that a list of ids names: the same array as long as neither list nor table has changed. */
export const entriesOf: <Entry>(table: Table<Entry>, ids: readonly string[]) => NonNullable<Entry>[] = weakMapMemoize(
  <Entry>(table: Table<Entry>, ids: readonly string[]) =>
    ids.map((id) => ownEntry(table, id)).filter((entry) => entry != null),
);
