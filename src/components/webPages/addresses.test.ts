/*
 * Checks with tables of addresses how they are compared, completed, given tracking parameters and
 * shortened for reports.
 */
import { isSameOrigin, toWebAddress, withoutQuery, withTracking } from './addresses';

// A comparison of beginnings would accept the second to fifth kinds of lookalike only by luck:
// before an `@` stands a user name, so the host there is `evil.tld`. Two equal `about:blank` still
// differ, because only web addresses have a site here.
test.each([
  ['https://site.example/a?b', 'https://site.example', true],
  ['https://site.example.evil.tld', 'https://site.example', false],
  ['https://site.example@evil.tld', 'https://site.example', false],
  ['http://site.example', 'https://site.example', false],
  ['https://site.example:444', 'https://site.example', false],
  ['https://site.example', '', false],
  ['about:blank', 'about:blank', false],
])('%s and %s belong to the same site: %s', (address, other, expected) => {
  expect(isSameOrigin(address, other)).toBe(expected);
});

test.each([
  ['https://shop.example/a', 'https://shop.example/a'],
  [' www.shop.example/soup?x=1 ', 'https://www.shop.example/soup?x=1'],
  ['münchen.example', 'https://münchen.example'],
  ['shop.example:8080', 'https://shop.example:8080'],
  ['javascript:alert(1)', undefined],
  ['file:///data/secret', undefined],
  ['content://media/1', undefined],
  ['intent://scan#Intent;end', undefined],
  ['a word', undefined],
  ['', undefined],
])('the address "%s" is loaded as %s', (text, expected) => {
  expect(toWebAddress(text)).toBe(expected);
});

const tracking = 'utm_source=zorvela&utm_campaign=brandLinks&utm_medium=app';

// A question mark after `#` belongs to the fragment and does not count as a query. The last
// address stays unchanged because `utm_source` is looked for anywhere, even in the path.
test.each([
  ['https://shop.example/a', `https://shop.example/a?${tracking}`],
  ['https://shop.example/?a=b', `https://shop.example/?a=b&${tracking}`],
  ['https://shop.example/a#prices', `https://shop.example/a?${tracking}#prices`],
  ['https://shop.example/a?b#c?d', `https://shop.example/a?b&${tracking}#c?d`],
  ['https://shop.example/utm_source', 'https://shop.example/utm_source'],
])('%s with tracking parameters becomes %s', (address, expected) => {
  expect(withTracking(address)).toBe(expected);
});

test('reported addresses contain neither query nor fragment', () => {
  expect(withoutQuery('https://site.example/a?code=1#me')).toBe('https://site.example/a');
  expect(withoutQuery('https://site.example/a#code=1')).toBe('https://site.example/a');
});
