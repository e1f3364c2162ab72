/*
 * Opens the pages of the sandbox's website by calling `fetch` of a new sandbox directly, without a
 * network. Two tests gather the links in pages and open each address once, one level deep. The
 * others change the world or order failures, then compare what the same page shows before and
 * after.
 */
import { createSandbox } from '../sandbox';

const site = 'http://sandbox.test';
const browser = { headers: { Accept: 'text/html' } };

/** The addresses in a page that lead to the sandbox itself. */
const addressesOf = (page: string) =>
  [...page.matchAll(/(?:href|src)="(\/[^"]*)"/g)].map(([, address = '']) => address);

test('every link on the pages of the tabs works', async () => {
  const { fetch } = createSandbox();
  const seen = new Set<string>();
  for (const start of [
    '/site',
    '/site/en/map',
    '/site/ja/explore',
    '/site/fr/marketplace/npo',
    '/site/en/our-impact-banner',
    '/site/policies',
  ]) {
    const page = await fetch(new Request(site + start));
    // The address is compared along with the status so that a failure names the page.
    expect([start, page.status]).toEqual([start, 200]);
    addressesOf(await page.text()).forEach((address) => seen.add(address));
  }
  // Without this, a pattern that finds no links would let the test pass with nothing checked.
  expect(seen.size).toBeGreaterThan(100);
  const broken: string[] = [];
  for (const address of seen) if ((await fetch(new Request(site + address))).status !== 200) broken.push(address);
  expect(broken).toEqual([]);
});

test('pages hide blocked members with their listings, and members who have left', async () => {
  const { fetch, world } = createSandbox();
  const [robin, maya] = [world.people.named('robin'), world.people.named('mayalim')];
  const { _id: listing } = world.reviews.find(
    ({ type, user, status }) => type === 'sales' && user === maya._id && status !== 'deleted',
  )!;
  // `userID` is appended directly, so each path has to end in "?" or "&".
  const read = async (path: string) => (await fetch(new Request(`${site}/site/en/${path}userID=${robin._id}`))).text();
  const readBoth = async () => [await read('explore?q=maya&'), await read('marketplace?')].join();
  // Both must be visible before the block, or their absence afterwards would prove nothing.
  expect(await readBoth()).toContain('@mayalim');
  expect(await readBoth()).toContain(listing);
  robin.blockedUsers = [maya._id];
  expect(await readBoth()).not.toContain('mayalim');
  expect(await readBoth()).not.toContain(listing);
  expect(await read('explore/users?')).not.toContain('former-member');
});

test('a page fails as often as it is told to, with an error page or without an answer', async () => {
  const sandbox = createSandbox();
  const open = () => sandbox.fetch(new Request(`${site}/site/en/map`, browser));
  // The refusals are used up in order: status 0 makes the first request fail without an answer,
  // the second gets the 503, and the third finds the page working.
  sandbox.refuse({ path: 'site/en/map', status: 0, times: 1 });
  sandbox.refuse({ path: 'site/en/map', status: 503, times: 1 });
  await expect(open()).rejects.toThrow('fetch failed');
  const refused = await open();
  expect(refused.status).toBe(503);
  expect(await refused.text()).toContain('data-status="503"');
  expect((await open()).status).toBe(200);
});

test('links in articles work, except one that is broken on purpose, and HTML in articles stays text', async () => {
  const { fetch, world } = createSandbox();
  const open = async (path: string) => {
    const page = await fetch(new Request(site + path));
    return { status: page.status, text: await page.text() };
  };
  const seen = new Set<string>();
  for (const { slug } of world.articles) {
    const { text } = await open(`/site/articles/${slug}`);
    const body = text.slice(text.indexOf('<main'));
    // Looks for live tags, event handlers and addresses that run code or open files. Escaped HTML
    // does not match, since its "<" is written as an entity.
    expect([slug, /<(script|iframe|svg|style)|\son\w+="|="(javascript|data|file|intent):/i.exec(body)]).toEqual([
      slug,
      null,
    ]);
    addressesOf(body).forEach((address) => seen.add(address));
  }
  expect(seen.size).toBeGreaterThan(20);
  const broken: string[] = [];
  for (const address of seen) if ((await open(address)).status !== 200) broken.push(address);
  // The one broken link is expected by name, which also shows that the loop notices broken links.
  expect(broken).toEqual(['/site/dishes/the-one-that-got-away-00000001']);
});
