import { COPY, type Copy } from './copy';

type List = readonly unknown[];

/** The dotted path of every single text, such as "app.cancel". */
export type TextKey<Table = Copy> = {
  [Key in keyof Table & string]: Table[Key] extends string
    ? Key
    : Table[Key] extends List
      ? never
      : `${Key}.${TextKey<Table[Key]>}`;
}[keyof Table & string];

/** The dotted path of every group and every list of texts, such as "tags.sections". */
export type GroupKey<Table = Copy> = {
  [Key in keyof Table & string]: Table[Key] extends string
    ? never
    : Table[Key] extends List
      ? Key
      : Key | `${Key}.${GroupKey<Table[Key]>}`;
}[keyof Table & string];

/** What a table holds at a dotted path. */
export type At<Table, Path extends string> = Path extends keyof Table
  ? Table[Path]
  : Path extends `${infer Head}.${infer Rest}`
    ? Head extends keyof Table
      ? At<Table[Head], Rest>
      : never
    : never;

/** The text or group with this dotted path, if there is one. */
export function entryAt(table: Copy, path: string): unknown {
  let node: unknown = table;
  for (const name of path.split('.')) {
    if (typeof node !== 'object' || node === null || !Object.hasOwn(node, name)) return undefined;
    node = (node as Record<string, unknown>)[name];
  }
  return node;
}

/** Whether there is a text with this key; for keys that are made from data. */
export const isTextKey = (key: string): key is TextKey => typeof entryAt(COPY.en, key) === 'string';
