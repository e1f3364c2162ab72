import { weakMapMemoize } from '@reduxjs/toolkit';

import { ownEntry } from '../ownEntry';

type Table<Entry> = Readonly<Record<string, Entry>>;

/** Of an entry whose record has just come from the server. */
export const arrived = { isLoading: false, error: false };

/** Lays a patch over what is known of a record; of an unknown one only the patch is known then. */
export const patched = <Entry extends object | null>(
  table: Table<Entry>,
  id: string,
  patch: NoInfer<Partial<Entry>>,
): Record<string, Entry> => ({ ...table, [id]: { ...ownEntry(table, id), ...patch } as Entry });

/** A list's records take the place of what was known of them. */
export const withRecords = <Entry>(
  table: Table<Entry>,
  records: readonly NoInfer<Entry & { _id: string }>[],
): Record<string, Entry> => ({
  ...table,
  ...Object.fromEntries(records.map((record) => [record._id, record])),
});

/** `complete`: the whole record was read, not only what lists bring of it. */
type WholeEntry = { complete?: boolean; isLoading?: boolean } | null;

/** A complete record stays as it was read; once a list has replaced it, it can be read again. */
export const withWholeRecord = <Entry extends WholeEntry>(
  table: Table<Entry>,
  record: NoInfer<Entry & { _id: string }>,
): Record<string, Entry> => {
  const known = ownEntry(table, record._id);
  const entry = known?.complete ? { ...known, isLoading: false } : { ...record, ...arrived, complete: true };
  return { ...table, [record._id]: entry };
};

/** Links carry short ids; a single record that came from the server tells whose they are. */
export const withSlug = (
  slugs: Table<string>,
  { slugId, _id }: { slugId?: string; _id: string },
): Table<string> => (slugId ? { ...slugs, [slugId]: _id } : slugs);

/** The id behind the short one of a link, which may have lost the zeros at its beginning. */
export const longIdOf = (slugs: Table<string>, id: string): string => ownEntry(slugs, id.padStart(8, '0')) ?? id;

/** Finds an entry by its id or by the short id of a link. */
export const findEntry = <Entry>(
  { all, slug }: { all: Table<Entry>; slug: Table<string> },
  id: string,
): Entry | undefined => ownEntry(all, longIdOf(slug, id));

/** The entries that a list of ids names: the same array as long as neither list nor table has changed. */
export const entriesOf: <Entry>(table: Table<Entry>, ids: readonly string[]) => NonNullable<Entry>[] =
  weakMapMemoize(<Entry>(table: Table<Entry>, ids: readonly string[]) =>
    ids.map((id) => ownEntry(table, id)).filter((entry) => entry != null),
  );
