/** A cuisine, or a category in the tree of product categories. */
export interface CategoryRecord {
  _id: string;
  title: string;
  /** "cuisine", "brandCategory" for the top of the product tree, or another name for the levels below. */
  type?: string;
  /** The title by language code. */
  label?: Partial<Record<string, string>>;
  /** Ids of the categories below it in the product tree. */
  children?: string[];
}
