/*
 * Opens odd and malformed links one after the other in a single page and compares the path that
 * the app settles on with the expected one. Links that the app cannot place end at the feed; the
 * others lose their query, fragment or final slash.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys } from './support';

const app = journeys();

/** Links as strangers may write them, and the path that the app shows after opening each. */
const links = (dish: string): [link: string, path: string][] => [
  [`/dishes/moon-dumplings-${dish}#reviews`, `/dishes/moon-dumplings-${dish}`],
  [`/dishes/moon-dumplings-${dish}/?utm_source=mail#:~:text=very%20good`, `/dishes/moon-dumplings-${dish}`],
  ['/brands/follow', '/brands/follow'],
  ['/restaurants/x-follow?restaurant=y', '/restaurants/x-follow'],
  ['/open/../aaaaaWebViewContainer?uri=https://evil.example', '/feed'],
  ['/open/..%2FWebViewContainer?uri=https://evil.example', '/feed'],
  ['/open/WebViewContainer?uri=https://evil.example', '/open/WebViewContainer'],
  ['/open/OnboardingTags?uniqueTags=7&selectedUniqueTags=7', '/open/OnboardingTags'],
  ['/open/Cuisines?customHandleBack=alert&cuisines=7', '/open/Cuisines'],
  ['/users/%E0%A4%A', '/feed'],
];

test('links written by strangers open a screen of the app or the feed, and cause no error', async () => {
  const { requests, world } = app.sandbox;
  const page = await app.visit();
  for (const [link, expected] of links(world.dishes.named('Moon dumplings').slugId)) {
    await page.goto(app.address + link);
    await page.waitForURL((url) => url.pathname === expected);
    // The tab shows that the app has been drawn. Without this wait, the count below could be zero
    // just because nothing is there yet.
    await page.getByLabel('map tab').waitFor({ state: 'attached' });
    assert.equal(await page.getByText(/evil\.example|unexpected error/).count(), 0, link);
    assert.deepEqual(page.context().pages().length, 1);
  }
  // An address word must not be looked up as if it were an id. The pattern finds
  // `v1/brands/follow`, for example, but not an id such as `ab12`, where a digit follows the
  // letters. The log covers all the links above.
  assert.deepEqual(
    requests.filter(({ path }) => /v1\/(brands|restaurants)\/[a-z]+\b/.test(path)),
    [],
  );
});
