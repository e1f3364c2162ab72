/*
 * Turns a subset of Markdown into HTML by consuming an array of lines. blocksOf hands its lines to
 * blockOf, which removes one block from the front and returns its markup; quotes and list items go
 * through blocksOf again, so blocks can nest. Text within a block goes to inline, which escapes it
 * and then adds tags by pattern. Each branch of blockOf has to remove at least one line, or the
 * loop in blocksOf would not end.
 */
import { html, raw } from 'hono/html';

import { type Markup, sandboxPath } from './sitePage';

/**
 * The html template escapes what is put into it, so "<b>" becomes "&lt;b&gt;".
 */
const escaped = (text: string): string => String(html`${text}`);

/** The address of a link or picture, if it is safe. Paths lead to pages of the web site. */
function safeAddress(address: string): string | undefined {
  if (/^(https?:\/\/|mailto:)/i.test(address)) return address;
  if (address.startsWith('sandbox://')) return sandboxPath(address);
  // "/en/map" becomes "/site/en/map", while "//host" and paths with ".." give undefined, which
  // leaves a link as its bare text.
  return /^\/(?!\/)/.test(address) && !address.includes('..') ? `/site${address}` : undefined;
}

const link = (address: string, content: string) => {
  const href = safeAddress(address);
  return href ? `<a href="${href}">${content}</a>` : content;
};

/** Formats text inside a block. Finished markup is replaced by placeholders until the end, so that no later rule changes it. */
function inline(text: string): Markup {
  const kept: string[] = [];
  // push returns the new length, so the first piece is kept at index 0 and its placeholder is a 0
  // between two NUL characters.
  const keep = (markup: string) => `\u0000${kept.push(markup) - 1}\u0000`;
  // Escaping comes first, or it would also escape the tags made here. Code precedes the other
  // rules so that asterisks in it stay as typed, and pictures precede links, whose pattern would
  // match all of a picture but its "!".
  let line = escaped(text)
    .replace(/`([^`]+)`/g, (_, code: string) => keep(`<code>${code}</code>`))
    .replace(/\\([*_\\[\]`])/g, (_, sign: string) => keep(sign))
    .replace(/!\[([^\]]*)\]\(([^)]*)\)/g, (_, alt: string, address: string) =>
      keep(safeAddress(address) ? `<img src="${safeAddress(address)}" alt="${alt}" />` : alt),
    )
    .replace(/\[([^\]]*)\]\(([^)]*)\)/g, (_, content: string, address: string) => keep(link(address, content)))
    .replace(/&lt;(https?:\/\/[^\s&]+)&gt;|(https?:\/\/[^\s<]+)/g, (_, marked?: string, bare?: string) => {
      const address = marked ?? bare ?? '';
      return keep(link(address, address));
    })
    .replace(/\*\*(.+?)\*\*(?!\*)/g, '<b>$1</b>')
    .replace(/\*(.+?)\*/g, '<i>$1</i>')
    .replace(/~~(.+?)~~/g, '<s>$1</s>')
    .replace(/ {2}\n/g, '<br />');
  // Kept markup can contain placeholders itself: code inside a link's text is kept first, then the
  // link around it. One pass brings back the link, the next one the code.
  while (line.includes('\u0000'))
    line = line.replace(/\u0000(\d+)\u0000/g, (_, index: string) => kept[Number(index)] ?? '');
  return raw(line);
}

const listItem = /^(\s*)([-*]|\d+\.) +/;
const horizontalRule = /^(-{3,}|\*{3,})\s*$/;
const tableHead = /^\|?\s*:?-+:?\s*(\||$)/;
const startsBlock = /^(#{1,6} |> ?|```|\s*([-*]|\d+\.) )/;

const cells = (row: string) =>
  row
    .replace(/^\s*\||\|\s*$/g, '')
    .split('|')
    .map((cell) => inline(cell.trim()));

/** Removes and returns the first lines, up to one that fails the test. */
function take(lines: string[], isWanted: (line: string) => boolean): string[] {
  const end = lines.findIndex((line) => !isWanted(line));
  return lines.splice(0, end < 0 ? lines.length : end);
}

function listOf(lines: string[]): Markup {
  const isOrdered = /^\s*\d/.test(lines[0] ?? '');
  const entries: Markup[] = [];
  while (listItem.test(lines[0] ?? '')) {
    // The width of the mark decides what belongs to the item: after "1. " lines need three leading
    // spaces, which are cut off again. Blank lines stay in the item too.
    const [mark = ''] = listItem.exec(lines[0] ?? '') ?? [];
    const first = (lines.shift() ?? '').slice(mark.length);
    const inside = take(lines, (line) => !line.trim() || line.startsWith(' '.repeat(mark.length)));
    entries.push(html`<li>${blocksOf([first, ...inside.map((line) => line.slice(mark.length))], true)}</li>`);
  }
  return isOrdered
    ? html`<ol>
        ${entries}
      </ol>`
    : html`<ul>
        ${entries}
      </ul>`;
}

function blockOf(lines: string[], isInList: boolean): Markup {
  const [line = '', next = ''] = lines;
  const [, level, title = ''] = /^(#{1,6}) (.*)/.exec(line) ?? [];
  if (level) {
    lines.shift();
    return html`${raw(`<h${level.length}>`)}${inline(title)}${raw(`</h${level.length}>`)}`;
  }
  if (line.startsWith('```')) {
    lines.shift();
    const code = take(lines, (one) => !one.startsWith('```'));
    // Drops the closing fence. If there was none, take has used up all lines and this does
    // nothing.
    lines.shift();
    return html`<pre><code>${code.join('\n')}</code></pre>`;
  }
  if (horizontalRule.test(line)) {
    lines.shift();
    return html`<hr />`;
  }
  if (line.startsWith('>')) {
    const quoted = take(lines, (one) => one.startsWith('>'));
    return html`<blockquote>${blocksOf(quoted.map((one) => one.replace(/^> ?/, '')))}</blockquote>`;
  }
  if (listItem.test(line)) return listOf(lines);
  if (line.includes('|') && tableHead.test(next)) {
    const [head = '', , ...rows] = take(lines, (one) => one.includes('|'));
    return html`<table>
      <tr>
        ${cells(head).map((cell) => html`<th>${cell}</th>`)}
      </tr>
      ${rows.map(
        (row) =>
          html`<tr>
            ${cells(row).map((cell) => html`<td>${cell}</td>`)}
          </tr>`,
      )}
    </table>`;
  }
  // The first line is taken without a test, so a line that resembles a block but fitted no branch
  // above still gets used up.
  const [first = '', ...more] = [
    lines.shift() ?? '',
    ...take(lines, (one) => one.trim() !== '' && !startsBlock.test(one)),
  ];
  const text = inline([first, ...more].join('\n'));
  return isInList ? html`${text}` : html`<p>${text}</p>`;
}

function blocksOf(given: string[], isInList = false): Markup {
  // A copy, because the blocks are cut off its front and the caller's array must stay whole.
  const lines = [...given];
  const blocks: Markup[] = [];
  while (lines.length > 0) {
    if (lines[0]?.trim()) blocks.push(blockOf(lines, isInList && blocks.length === 0));
    else lines.shift();
  }
  return html`${blocks}`;
}

/** Turns Markdown into HTML, as far as articles and policies need it. HTML in the text is escaped. */
export const markdownToHtml = (text: string): Markup => blocksOf(text.split('\n'));
