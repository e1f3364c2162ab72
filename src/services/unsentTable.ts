import { readItem, removeItem, setItem } from '@/app/storage';

type Rows<Row> = Readonly<Record<string, Row>>;

/**
 * What members have written and the server does not have yet, by their ids. It outlives the app, a log-out, and whoever
 * else uses the phone until its writer is back. What a visitor has written waits for their log-in, while the app is open.
 */
export function unsentTable<Row extends { key: string }>(storageKeyOf: (owner: string) => string) {
  let ofVisitor: Rows<Row> = {};

  /** With their nulls: the next try compares them with what it would send. */
  const read = (owner: string | undefined): Rows<Row> => {
    if (!owner) return ofVisitor;
    try {
      return (JSON.parse(readItem(storageKeyOf(owner)) ?? '{}') as Rows<Row> | null) ?? {};
    } catch {
      return {};
    }
  };
  const write = (owner: string | undefined, rows: Rows<Row>): void => {
    if (!owner) ofVisitor = rows;
    else if (Object.keys(rows).length === 0) void removeItem(storageKeyOf(owner));
    else void setItem(storageKeyOf(owner), rows);
  };

  const table = {
    all: (owner: string | undefined): Row[] => Object.values(read(owner)),
    get: (owner: string | undefined, key: string): Row | undefined => read(owner)[key],
    put: (owner: string | undefined, row: Row): void => write(owner, { ...read(owner), [row.key]: row }),
    /** What is heard late of something that was forgotten brings nothing of it back. */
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
