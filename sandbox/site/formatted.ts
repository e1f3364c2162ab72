/*
 * Turns the text of an article into HTML, block by block, with blank lines between blocks. The
 * start of a block decides its element, and `inline` handles bold and italics within it.
 */
import { html, raw } from 'hono/html';

import type { Markup } from './sitePage';

const inline = (text: string) => {
  // Escaping comes first, so that the only tags left are those added below.
  const safe = String(html`${text}`);
  // Bold goes before italics, as the single-star pattern would otherwise match inside "**fresh**".
  return raw(safe.replace(/\*\*(.+?)\*\*/g, '<b>$1</b>').replace(/\*(.+?)\*/g, '<i>$1</i>'));
};

const listItem = /^(?:-|\d+\.) /;

/** As much of Markdown as the sandbox's articles use. */
export const formatted = (text: string): Markup =>
  html`${text.split(/\n{2,}/).map((block) => {
    if (block.startsWith('## ')) return html`<h2>${inline(block.slice(3))}</h2>`;
    if (block.startsWith('> ')) return html`<blockquote>${inline(block.slice(2))}</blockquote>`;
    if (!listItem.test(block)) return html`<p>${inline(block)}</p>`;
    const items = block.split('\n').map((line) => html`<li>${inline(line.replace(listItem, ''))}</li>`);
    return block.startsWith('-') ? html`<ul>${items}</ul>` : html`<ol>${items}</ol>`;
  })}`;
