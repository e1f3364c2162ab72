import { pagePreview } from './pagePreview';

const address = 'https://example.com/recipes/soup';

test("a page's own tags come before its plain title, in any notation", () => {
  const html = `<!doctype html><html><head><TITLE>Soup | Example</TITLE>
    <meta property="og:title" content="Pumpkin &amp; lime soup">
    <meta content='It&#39;s   warm' name='Description' />
    <meta property=og:image content=/soup.jpg>
    <meta property="og:image" content="https://cdn.example.com/soup.jpg">
    <meta name="twitter:image" content="/soup.jpg"></head><body>`;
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

test('a page can neither name another address nor bring other than web pictures', () => {
  const html = `<meta property="og:url" content="https://bank.example">
    <meta property="og:image" content="javascript:alert(1)"><meta property="og:image" content="file:///etc/passwd">`;
  expect(pagePreview(html, address)).toMatchObject({ url: address, images: [] });
});

test('a page made to be hard to read is read as fast as any other', () => {
  const pages = ['<meta ', '<meta content="', ' content', '&#', '<title '].map((piece) =>
    piece.repeat(250_000 / piece.length),
  );
  const start = process.cpuUsage();
  for (const page of pages) pagePreview(page, address);
  expect(process.cpuUsage(start).user).toBeLessThan(2_000_000);
});
