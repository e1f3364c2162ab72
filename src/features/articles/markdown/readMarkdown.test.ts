/*
 * Checks readMarkdown by comparing short outlines instead of whole element trees. Each case pairs
 * a Markdown text with its expected outline, which `read` builds by joining the outlines of the
 * top-level elements with blanks. `align` and `isTight` are not part of an outline.
 */
import { type MarkdownElement, readMarkdown } from './readMarkdown';

const outline = ({ type, tag, text, address, marker, children }: MarkdownElement): string => {
  const name = type === 'heading' ? tag : type === 'list_item' ? marker : type;
  // Children take precedence over the element's own text, which is quoted so that blanks at its
  // ends can be seen. With neither, the brackets are left out, as in `softbreak`.
  const inside = children.length > 0 ? children.map(outline).join(' ') : text && JSON.stringify(text);
  return `${name}${address && `<${address}>`}${inside && `(${inside})`}`;
};
const read = (text: string) => readMarkdown(text).map(outline).join(' ');

// Neighbouring texts are not merged when the tags between them are dropped, hence `text("a ")
// text(" d")` in the script case.
test.each([
  ['## Soup *now*', 'h2(text("Soup ") em(text("now")))'],
  ['one\ntwo  \nthree', 'paragraph(text("one") softbreak text("two") hardbreak text("three"))'],
  ['3. a\n4. b', 'ordered_list(3.(paragraph(text("a"))) 4.(paragraph(text("b"))))'],
  [
    '- [x] lids\n- [ ] salt\n- [y]',
    'bullet_list(☑\uFE0E(paragraph(text("lids"))) ☐(paragraph(text("salt"))) •(paragraph(text("[y]"))))',
  ],
  // Pictures and links.
  ['![A jar](/a.png)', 'paragraph(image</a.png>("A jar"))'],
  ['[![A jar](/a.png)](/dishes/1)', 'paragraph(blocklink</dishes/1>(image</a.png>("A jar")))'],
  ['[a](javascript:b)', 'paragraph(link<javascript:b>(text("a")))'],
  [
    'It is done.It was https://a.example.',
    'paragraph(text("It is done.It was ") link<https://a.example>(text("https://a.example")) text("."))',
  ],
  // Of HTML only the text is left.
  [
    '<div onclick="a(\'>\')">\nSoup<br/>and <b>*bread*</b></div>',
    'paragraph(softbreak text("Soup") hardbreak("<br/>") text("and ") em(text("bread")))',
  ],
  ['a <script>b()</script><style>c</style> d', 'paragraph(text("a ") text(" d"))'],
  ['3 < 5 &amp; 5 > 3 &copy;', 'paragraph(text("3 < 5 & 5 > 3 ©"))'],
  ['', ''],
])('the Markdown %j is read as %s', (text, expected) => {
  expect(read(text)).toBe(expected);
});
