/*
 * Feeds `pagePreview` with small pages in differing notations, with addresses it has to refuse,
 * and with very long broken markup.
 */
import { pagePreview } from './pagePreview';

const address = 'https://example.com/recipes/soup';

test('the preview of a link prefers a page’s meta tags, in any notation, to its plain title', () => {
  // Mixes upper case, both kinds of quotes, no quotes, either order of attributes, and character
  // references.
  const html = `<!doctype html><html><head><TITLE>Soup | Example</TITLE>
    <meta property="og:title" content="Pumpkin &amp; lime soup">
    <meta content='It&#39;s   warm' name='Description' />
    <meta property=og:image content=/soup.jpg>
    <meta property="og:image" content="https://cdn.example.com/soup.jpg">
    <meta name="twitter:image" content="/soup.jpg"></head><body>`;
  // The relative picture is resolved against the page's address. The one for Twitter then has the
  // same address as the first, so two of three remain.
  expect(pagePreview(html, address)).toEqual({
    url: address,
    title: 'Pumpkin & lime soup',
    description: "It's warm",
    images: ['https://example.com/soup.jpg', 'https://cdn.example.com/soup.jpg'],
  });
  expect(pagePreview('<title>Just a title</title>', address)).toEqual({
    url: address,
    title: 'Just a title',
    images: [],
  });
});

test('the preview of a link ignores the address that a page claims to have, and pictures that are not from the web', () => {
  const html = `<meta property="og:url" content="https://bank.example">
    <meta property="og:image" content="javascript:alert(1)"><meta property="og:image" content="file:///etc/passwd">`;
  expect(pagePreview(html, address)).toMatchObject({ url: address, images: [] });
});

test('pages made to slow down the parser are parsed within two seconds', () => {
  // Each piece is repeated to about 250,000 characters: "<meta " has six, which gives 41,666
  // unclosed tags.
  const pages = ['<meta ', '<meta content="', ' content', '&#', '<title '].map((piece) =>
    piece.repeat(250_000 / piece.length),
  );
  const start = process.cpuUsage();
  for (const page of pages) pagePreview(page, address);
  // The processor time is in microseconds, so the limit is two seconds, and waiting for other
  // processes does not count.
  expect(process.cpuUsage(start).user).toBeLessThan(2_000_000);
});
