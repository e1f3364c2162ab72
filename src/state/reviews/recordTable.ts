/**
 * A table of entries by id that is cheap to update. State is never changed in place, and a plain copy for each received
 * page would cost as much as everything seen before it. Here the entries lie in many small parts, and only the parts
 * that a change touches are copied. A table reads like any other object (`table[id]`, `Object.values(table)`), holds
 * nothing but its entries and cannot be written to.
 */
export type RecordTable<Entry> = Readonly<Record<string, Entry | undefined>>;

type Parts<Entry> = ReadonlyMap<string, Entry>[];

const partCount = 1024;
const partsOf = new WeakMap<object, Parts<unknown>>();

/** Uses the last characters, where ids differ most. */
function partNumber(id: string): number {
  let number = 0;
  for (let index = Math.max(0, id.length - 6); index < id.length; index += 1) {
    number = (number * 31 + id.charCodeAt(index)) % partCount;
  }
  return number;
}

function tableOf<Entry>(parts: Parts<Entry>): RecordTable<Entry> {
  const find = (id: string | symbol) => (typeof id === 'string' ? parts[partNumber(id)]?.get(id) : undefined);
  const table = new Proxy<RecordTable<Entry>>(Object.create(null), {
    get: (_, id) => find(id),
    has: (_, id) => find(id) !== undefined,
    ownKeys: () => parts.flatMap((part) => [...part.keys()]),
    getOwnPropertyDescriptor(_, id) {
      const value = find(id);
      return value === undefined ? undefined : { value, enumerable: true, configurable: true };
    },
    set: () => false,
    defineProperty: () => false,
    deleteProperty: () => false,
  });
  partsOf.set(table, parts);
  return table;
}

/** The table with these entries added or replaced; the given one stays as it is. */
export function withEntries<Entry>(
  table: RecordTable<Entry>,
  entries: Iterable<readonly [id: string, entry: Entry]>,
): RecordTable<Entry> {
  const known = partsOf.get(table) as Parts<Entry> | undefined;
  if (!known) return withEntries(tableOf([]), [...(Object.entries(table) as [string, Entry][]), ...entries]);

  const parts = known.slice();
  const copiedParts = new Map<number, Map<string, Entry>>();
  for (const [id, entry] of entries) {
    const number = partNumber(id);
    const part = copiedParts.get(number) ?? new Map(parts[number]);
    part.set(id, entry);
    copiedParts.set(number, part);
    parts[number] = part;
  }
  return tableOf(parts);
}
