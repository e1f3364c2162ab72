/** A cuisine, or a node of the product tree. */
export interface CategoryRecord {
  _id: string;
  title: string;
  /** "cuisine", "brandCategory" for the top of the product tree, other names below it. */
  type?: string;
  /** The title by language code. */
  label?: Partial<Record<string, string>>;
  /** Ids of the categories below it in the product tree. */
  children?: string[];
}
