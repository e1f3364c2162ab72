import MarkdownIt, { type Token } from 'markdown-it';

export interface MarkdownElement {
  /** The name that markdown-it gives it, such as "paragraph" or "strong"; a link around a picture is a "blocklink". */
  type: string;
  /** The HTML tag, such as "h2" for a heading of the second level. */
  tag: string;
  /** Its words, unless its children have them. */
  text: string;
  /** Of a link or a picture. */
  address: string;
  /** The bullet or number of a list item. */
  marker: string;
  /** Of a cell in a table. */
  align?: 'left' | 'center' | 'right';
  /** A paragraph in a list without blank lines. */
  isTight: boolean;
  children: MarkdownElement[];
}

const reader = new MarkdownIt({ html: true, linkify: true });
// Reads HTML blocks like inline HTML, so that only their tags are dropped, and not the text in them.
reader.disable('html_block');
// Otherwise "done.It" would become a link.
reader.linkify.set({ fuzzyLink: false, fuzzyEmail: false });
// Addresses are checked where they are drawn. If one were refused here, its Markdown would be shown as it was typed.
reader.validateLink = () => true;

const lineBreak = /^<br\b/i;
/** What these tags contain is code, not text to read. */
const silentTag = /^<(script|style)\b/i;

/** Drops all HTML tags except line breaks, but keeps the text between them. */
function withoutHtml(tokens: Token[]): Token[] {
  let isSilent = false;
  return tokens.filter(({ type, content }) => {
    if (type !== 'html_inline') return !isSilent;
    // The content of a silent tag ends at the next tag, which is normally the closing one.
    isSilent = silentTag.test(content);
    return lineBreak.test(content);
  });
}

function elementOf(token: Token): MarkdownElement {
  const { type, tag, content, info, markup, hidden } = token;
  const attribute = (name: string) => String(token.attrGet(name) ?? '');
  const align = /left|center|right/.exec(attribute('style'))?.[0];
  return {
    type: type === 'html_inline' ? 'hardbreak' : type.replace('_open', ''),
    tag,
    text: content,
    address: attribute('href') || attribute('src'),
    // In a numbered list, `info` is the number of an item, and `markup` the full stop after it.
    marker: info ? `${info}${markup}` : '•',
    align: align as MarkdownElement['align'],
    isTight: hidden,
    children: [],
  };
}

/** Turns "[x] salt" in a list into an item with a ticked box. */
function readTask(item: MarkdownElement): void {
  const words = item.children[0]?.children[0];
  const box = /^\[([ x])\] /i.exec(words?.text ?? '');
  if (!words || !box) return;
  words.text = words.text.slice(box[0].length);
  item.marker = box[1] === ' ' ? '☐' : '☑\uFE0E';
}

/** Called as soon as an element has all its children. */
function finish(element: MarkdownElement | undefined): void {
  if (element?.type === 'list_item') readTask(element);
  if (element?.type === 'link' && element.children.some(({ type }) => type === 'image')) element.type = 'blocklink';
}

function elementsOf(tokens: Token[]): MarkdownElement[] {
  const elements: MarkdownElement[] = [];
  /** The elements that contain the next one, the innermost last. */
  const open: MarkdownElement[] = [];
  for (const token of tokens) {
    const siblings = open.at(-1)?.children ?? elements;
    if (token.type === 'inline') {
      siblings.push(...elementsOf(withoutHtml(token.children ?? [])));
    } else if (token.nesting < 0) {
      finish(open.pop());
    } else if (token.type !== 'text' || token.content) {
      const element = elementOf(token);
      siblings.push(element);
      if (token.nesting > 0) open.push(element);
    }
  }
  return elements;
}

/** A text in Markdown as a tree: paragraphs, lists and tables, and in them words, links and pictures. */
export const readMarkdown = (text: string): MarkdownElement[] => elementsOf(reader.parse(text, {}));
