import type { LanguageCode } from '@/app/constants/languageCodes';
import { settings } from '@/platform/settings';

import en from './tables/en.json';
import es from './tables/es.json';
import fr from './tables/fr.json';
import it from './tables/it.json';
import ja from './tables/ja.json';
import pt from './tables/pt.json';
import zh from './tables/zh.json';

/** What every table holds: the keys of the English one, each with a text of its own. */
export type Copy = typeof en;

/** Says of a table with a key that the English one lacks that this key holds nothing. */
type WithoutSurplus<Table, Reference> = Table extends string | readonly unknown[]
  ? Table
  : { [Key in keyof Table]: Key extends keyof Reference ? WithoutSurplus<Table[Key], Reference[Key]> : never };

const contacts = { contactEmail: settings.contactEmail, engineeringEmail: settings.engineeringEmail };

/** The addresses that some texts name are settings of the build. */
function withContacts<Node>(node: Node): Node {
  if (typeof node === 'string') {
    return node.replace(
      /\{\{(contactEmail|engineeringEmail)\}\}/g,
      (_, name: keyof typeof contacts) => contacts[name],
    ) as Node;
  }
  if (Array.isArray(node)) return node.map(withContacts) as Node;
  return Object.fromEntries(
    Object.entries(node as object).map(([key, entry]) => [key, withContacts(entry)]),
  ) as Node;
}

/** A table that lacks a key, or has one too many, does not compile. */
const table = <Table extends Copy>(texts: Table & WithoutSurplus<Table, Copy>): Copy => withContacts<Copy>(texts);

const read: Partial<Record<LanguageCode, Copy>> = {};

/** Every language by its code. A table is read when somebody first asks for it: most people need one of them. */
export const COPY: Readonly<Record<LanguageCode, Copy>> = {
  get en() {
    return (read.en ??= table(en));
  },
  get es() {
    return (read.es ??= table(es));
  },
  get fr() {
    return (read.fr ??= table(fr));
  },
  get it() {
    return (read.it ??= table(it));
  },
  get pt() {
    return (read.pt ??= table(pt));
  },
  get ja() {
    return (read.ja ??= table(ja));
  },
  get zh() {
    return (read.zh ??= table(zh));
  },
};
