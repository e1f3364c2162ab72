export interface Row {
  _id: string;
  slugId?: string;
}

/** The records of one kind, in the order in which they were added. */
export class Table<Record extends Row> implements Iterable<Record> {
  private readonly rows = new Map<string, Record>();
  private addRest?: () => void;

  /** `nameOf` gives the text by which people know a record: its name, title, user name or tag. */
  constructor(private readonly nameOf: (row: Record) => string = (row) => row._id) {}

  /** Postpones adding the rest of the records until somebody looks for more than is there. */
  postpone(addRest: () => void): void {
    this.addRest = addRest;
  }

  private whole(): Map<string, Record> {
    const { addRest } = this;
    this.addRest = undefined;
    addRest?.();
    return this.rows;
  }

  [Symbol.iterator](): IterableIterator<Record> {
    return this.whole().values();
  }

  add<Added extends Record>(row: Added): Added {
    this.whole().set(row._id, row);
    return row;
  }

  remove(id: string): boolean {
    return this.whole().delete(id);
  }

  get(id: string | undefined): Record | undefined {
    return id === undefined ? undefined : (this.rows.get(id) ?? this.whole().get(id));
  }

  /** Finds a record by its id or its slug id, which may have lost its leading zeros in a link. */
  at(idOrSlugId: string): Record | undefined {
    const slugId = /^\d{1,8}$/.test(idOrSlugId) ? idOrSlugId.padStart(8, '0') : undefined;
    return this.get(idOrSlugId) ?? (slugId ? this.find((row) => row.slugId === slugId) : undefined);
  }

  /** The record known by this name. It has to exist: seeds and tests rely on it. */
  named(name: string): Record {
    const found = this.find((row) => this.nameOf(row) === name);
    if (!found) throw new Error(`The sandbox knows no record named "${name}"`);
    return found;
  }

  find(test: (row: Record) => boolean): Record | undefined {
    for (const row of this.rows.values()) if (test(row)) return row;
    if (this.addRest) for (const row of this) if (test(row)) return row;
    return undefined;
  }

  filter(test: (row: Record) => boolean): Record[] {
    return [...this].filter(test);
  }

  /** The records with these ids, in their order; ids without a record are left out. */
  pick(ids: readonly string[]): Record[] {
    return ids.flatMap((id) => this.get(id) ?? []);
  }
}
