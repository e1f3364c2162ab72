import { readFileSync } from 'node:fs';

type Node = string | { [key: string]: Node };

const textsOf = (node: Node): string[] => (typeof node === 'string' ? [node] : Object.values(node).flatMap(textsOf));

const plain = (text: string) => text.trim().toLowerCase();
const placeholder = /\{\{\w+\}\}/;
const literally = (text: string) => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');

/** Returns a test for whether a text is in a language's table, with anything in place of the placeholders. */
export function tableTexts(code: string): (text: string) => boolean {
  const table = JSON.parse(readFileSync(`src/i18n/tables/${code}.json`, 'utf8')) as Node;
  // Texts with tags are drawn in pieces.
  const pieces = textsOf(table)
    .flatMap((text) => text.split(/<\/?\w+>/))
    .map(plain);
  const fixed = new Set(pieces);
  const patterns = pieces
    .filter((piece) => placeholder.test(piece) && /\p{L}/u.test(piece.replace(/\{\{\w+\}\}/g, '')))
    .map((piece) => new RegExp(`^${piece.split(placeholder).map(literally).join('.*')}$`, 's'));
  return (text) => fixed.has(plain(text)) || patterns.some((pattern) => pattern.test(plain(text)));
}
