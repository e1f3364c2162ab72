import { openedLinks } from '@/platform/links.web';
import { startSandbox } from '@test/startSandbox';

import {
  getPreview,
  getURLWithProtocol,
  getValidLinks,
  isValidHttpUrl,
  openWebAddress,
  removeURLProtocol,
} from './links';

test.each([
  ['Try vegansite.com or (vegansite.com), it is good', ['vegansite.com']],
  ['See https://www.green-fork.example/menu?day=1#soups today', ['https://www.green-fork.example/menu?day=1#soups']],
  ['two: "shop.org/a" and\nSHOP.ORG', ['shop.org/a', 'SHOP.ORG']],
  // A link begins where its host begins: "shop.net" would be somebody else's site.
  ['happy-shop.net 7eleven.com my_shop.com', ['happy-shop.net', '7eleven.com', 'my_shop.com']],
  ['jane@shop.com müller.de shop@https://t.co/x', ['https://t.co/x']],
  ['jane.doe@shop.com', []],
  ['ab.com but a.bc.com', ['a.bc.com']],
  // The punctuation of the sentence does not belong to the address.
  [
    '(see https://wiki.example/Tofu_(food)), have you been to shop.com?',
    ['https://wiki.example/Tofu_(food)', 'shop.com'],
  ],
  [
    'https://maps.example/@1.3,103.8,17z. https://a.example/b...',
    ['https://maps.example/@1.3,103.8,17z', 'https://a.example/b'],
  ],
  ['詳しくはhttps://müller.example/menuをご覧ください', ['https://müller.example/menu']],
  ['no links here', []],
  ['so good...will come back', []],
  ['I ate this.That was good.It had HTTPS://A.Example', ['HTTPS://A.Example']],
  [undefined, []],
])('the links of %j are %j', (text, links) => {
  expect(getValidLinks(text)).toEqual(links);
});

test('very long texts are searched for links within a second', () => {
  const start = Date.now();
  for (const text of ['a.'.repeat(50_000), '('.repeat(100_000), 'a'.repeat(100_000)])
    expect(getValidLinks(text)).toEqual([]);
  for (const rest of ['.', '(', '(a', '[a.']) getValidLinks(`https://a.example/${rest.repeat(50_000)}`);
  expect(Date.now() - start).toBeLessThan(1000);
});

test('schemes are added, removed and checked', () => {
  expect(getURLWithProtocol('shop.com')).toBe('https://shop.com');
  expect(getURLWithProtocol('shop.com', true)).toBe('http://shop.com');
  expect(getURLWithProtocol('HTTP://shop.com')).toBe('HTTP://shop.com');

  expect(removeURLProtocol('https://shop.com/a')).toBe('shop.com/a');
  expect(removeURLProtocol('//shop.com')).toBe('shop.com');
  expect(removeURLProtocol('shop.com/?to=https://a.com')).toBe('shop.com/?to=https://a.com');

  const texts = ['', undefined, 'https://shop.com', 'ftp://shop.com', 'javascript:alert(1)', 'shop.com'];
  expect(texts.map(isValidHttpUrl)).toEqual([true, true, true, false, false, false]);
});

test('a link preview is requested with https, then with http, and is empty if both fail', async () => {
  const server = startSandbox();
  server.refuse({ path: 'links/preview', status: 404, times: 1 });
  expect((await getPreview({ url: 'shop.com' })).data.url).toBe('http://shop.com');
  expect(server.requests.map(({ query }) => query.url)).toEqual(['https://shop.com', 'http://shop.com']);

  server.goOffline();
  expect(await getPreview({ url: 'shop.com' })).toEqual({ data: {} });
  expect(await getPreview({ url: '' })).toEqual({ data: {} });
});

test('openWebAddress opens only web pages, and email and phone links only on request', async () => {
  openedLinks.length = 0;
  const addresses = [
    'https://shop.com',
    'mailto:jane@shop.com',
    'tel:123',
    'javascript:alert(1)',
    'file:///etc',
    '',
    null,
  ];
  for (const address of addresses) await openWebAddress(address);
  expect(openedLinks).toEqual(['https://shop.com']);
  for (const address of addresses) await openWebAddress(address, { alsoMailAndPhone: true });
  expect(openedLinks.slice(1)).toEqual(['https://shop.com', 'mailto:jane@shop.com', 'tel:123']);
});
