import { readItem, removeItem, setItem } from '@/app/storage';

type Rows<Row> = Readonly<Record<string, Row>>;

/**
 * A table of what members have written and the server does not have yet. It is stored for each member, so it survives a
 * restart, a log-out and other members on the same phone. What a visitor has written stays in memory until they log in.
 */
export function unsentTable<Row extends { key: string }>(storageKeyOf: (owner: string) => string) {
  let visitorsRows: Rows<Row> = {};

  /** Keeps nulls, unlike `readStored`: the next try compares these rows with what it would send. */
  const read = (owner: string | undefined): Rows<Row> => {
    if (!owner) return visitorsRows;
    try {
      return (JSON.parse(readItem(storageKeyOf(owner)) ?? '{}') as Rows<Row> | null) ?? {};
    } catch {
      return {};
    }
  };
  const write = (owner: string | undefined, rows: Rows<Row>): void => {
    if (!owner) visitorsRows = rows;
    else if (Object.keys(rows).length === 0) void removeItem(storageKeyOf(owner));
    else void setItem(storageKeyOf(owner), rows);
  };

  const table = {
    all: (owner: string | undefined): Row[] => Object.values(read(owner)),
    get: (owner: string | undefined, key: string): Row | undefined => read(owner)[key],
    put: (owner: string | undefined, row: Row): void => write(owner, { ...read(owner), [row.key]: row }),
    /** Does nothing if the row was dropped: late news must not bring it back. */
    change(owner: string | undefined, key: string, change: Partial<Omit<Row, 'key'>>): void {
      const row = read(owner)[key];
      if (row) table.put(owner, { ...row, ...change });
    },
    drop(owner: string | undefined, key: string): void {
      const { [key]: dropped, ...others } = read(owner);
      if (dropped) write(owner, others);
    },
  };
  return table;
}
