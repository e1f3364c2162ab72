import { existsSync } from 'node:fs';
import path from 'node:path';

import { clip } from '../../sandbox/media/clip';
import { startServer } from '../../sandbox/server';
import { bin, quietExpo, root, run, webBuild } from '../tasks.mjs';
import { startBrowser, type Browser, type Page } from './browser';
import { print } from './print';

/**
 * Measures how the feed scrolls through 1,000 cards, compared with a page of empty boxes of the same height, and how
 * long it takes to the first card, compared with the tabs of an empty app. The browser runs at a quarter of its speed.
 */

const slowness = 4;
const phone = { width: 390, height: 844, deviceScaleFactor: 1, mobile: false };
const cards = 1000;
/** In points per second: as fast as anybody reads pictures. */
const speed = 3600;
const starts = 7;

const list = '[data-testid="feed-flatlist"]';
const firstCard = `${list} [aria-label="like button"]`;
/**
 * Addresses of the sandbox's SVG drawings, for each of which a browser creates a whole document. They get a JPEG
 * instead, like the photos of real members.
 */
const drawings = ['*/media/image/*', '*/media/delivery/*', '*/static/avatars/*'];
const photo = {
  responseCode: 200,
  responseHeaders: Object.entries({
    'Content-Type': 'image/jpeg',
    'Cache-Control': 'max-age=86400',
    'Access-Control-Allow-Origin': '*',
  }).map(([name, value]) => ({ name, value })),
  body: Buffer.from(clip.still).toString('base64'),
};
const emptyApp = path.join(root, 'dist/emptyApp');

async function build(folder: string, command: string, args: string[]): Promise<void> {
  if (existsSync(path.join(folder, 'index.html'))) return;
  const { ok, output } = await run(command, args, { collect: true, env: quietExpo });
  if (!ok) throw new Error(output);
}

async function openPage(browser: Browser, address: string): Promise<Page> {
  const page = await browser.open();
  page.on('Fetch.requestPaused', ({ requestId }) => {
    // Fails if the page has been closed meanwhile.
    page.send('Fetch.fulfillRequest', { requestId, ...photo }).catch(() => {});
  });
  await page.send('Fetch.enable', { patterns: drawings.map((urlPattern) => ({ urlPattern })) });
  await page.send('Emulation.setDeviceMetricsOverride', phone);
  await page.send('Emulation.setTouchEmulationEnabled', { enabled: true });
  await page.send('Emulation.setLocaleOverride', { locale: 'en-GB' });
  await page.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  await page.send('Page.addScriptToEvaluateOnNewDocument', { source: "localStorage.setItem('isSignUpSeen', 'true')" });
  await page.send('Page.navigate', { url: address });
  return page;
}

/** Waits for an element, and returns the time since the page was requested, in ms. */
const seeFirst = (page: Page, selector: string) =>
  page.run(async (wanted) => {
    while (!document.querySelector(wanted)) await new Promise(requestAnimationFrame);
    return performance.now();
  }, selector);

/** The heap in megabytes, after a garbage collection. */
async function memoryOf(page: Page): Promise<number> {
  await page.send('HeapProfiler.collectGarbage');
  const { usedSize } = await page.send('Runtime.getHeapUsage');
  return Number(usedSize) / 1024 ** 2;
}

/** Scrolls for a second, and returns how long each frame and each long task took, in ms. */
const scrollOn = (page: Page, selector: string) =>
  page.run(
    async (given) => {
      const scroller = document.querySelector(given.selector)!;
      const frames: number[] = [];
      const tasks: number[] = [];
      const observer = new PerformanceObserver((found) => {
        tasks.push(...found.getEntries().map(({ duration }) => duration));
      });
      observer.observe({ type: 'longtask' });
      const begin = await new Promise(requestAnimationFrame);
      for (let last = begin; last < begin + 1000;) {
        const now = await new Promise(requestAnimationFrame);
        scroller.scrollTop += ((now - last) * given.speed) / 1000;
        frames.push(now - last);
        last = now;
      }
      observer.disconnect();
      return { frames, tasks, top: scroller.scrollTop };
    },
    { selector, speed },
  );

/** Scrolls past all cards, and prints the measurements. Returns how far it has scrolled, in points. */
async function measureScrolling(name: string, page: Page, selector: string, passed: (top: number) => number) {
  const frames: number[] = [];
  const tasks: number[] = [];
  const memory: number[] = [];
  let top = 0;
  let pauses = 0;
  for (const goal of [100, cards]) {
    while (passed(top) < goal) {
      const stroke = await scrollOn(page, selector);
      pauses = stroke.top === top ? pauses + 1 : 0;
      if (pauses === 20) throw new Error(`The list stops after ${passed(top)} cards`);
      frames.push(...stroke.frames);
      tasks.push(...stroke.tasks);
      top = stroke.top;
    }
    memory.push(await memoryOf(page));
  }
  const slow = frames.filter((time) => time > 50).length;
  print(
    name,
    `${slow} of ${frames.length}`,
    tasks.length > 0 ? `${Math.max(...tasks).toFixed(0)} ms` : 'under 50 ms',
    ...memory.map((size) => `${size.toFixed(1)} MB`),
  );
  return top;
}

async function compareScrolling(browser: Browser, app: Awaited<ReturnType<typeof startServer>>): Promise<void> {
  print('', 'frames over 50 ms', 'longest task', 'RAM at 100 cards', `RAM at ${cards}`);
  const feed = await openPage(browser, app.address);
  await seeFirst(feed, firstCard);
  const received = () => {
    const pages = app.sandbox.requests.filter(({ path: asked }) => asked.includes('reviews/query'));
    return Math.max(...pages.map(({ query }) => Number(query.skip ?? 0)));
  };
  const height = (await measureScrolling('the feed', feed, list, received)) / cards;
  await feed.close();

  const boxes = await openPage(browser, 'about:blank');
  const box = `<div style="height: ${height}px; box-sizing: border-box; border: 1px solid"></div>`;
  await boxes.run(
    (content) => void (document.body.innerHTML = content),
    `<main style="height: 736px; overflow: auto">${box.repeat(cards + 10)}</main>`,
  );
  await measureScrolling('plain boxes', boxes, 'main', (top) => top / height);
  await boxes.close();
}

/** The time until an element is there, and how long the request for the first posts took. */
async function measureStart(browser: Browser, address: string, selector: string) {
  const page = await openPage(browser, address);
  const time = await seeFirst(page, selector);
  const request = await page.run((wanted) => {
    const sent = performance.getEntriesByType('resource').find(({ name }) => name.includes(wanted));
    return sent?.duration ?? 0;
  }, 'reviews/query');
  await page.close();
  return { time, request };
}

async function compareStarts(browser: Browser, address: string): Promise<void> {
  const empty = await startServer({ port: 0, webRoot: emptyApp });
  const appStarts: { time: number; request: number }[] = [];
  const emptyStarts: number[] = [];
  for (let run = 0; run < starts; run++) {
    emptyStarts.push((await measureStart(browser, empty.address, '[role="tablist"]')).time);
    appStarts.push(await measureStart(browser, address, firstCard));
  }
  await empty.close();
  // Other work on the machine only makes a start slower, so the quickest of each counts.
  const card = Math.min(...appStarts.map(({ time }) => time));
  const request = Math.min(...appStarts.map((start) => start.request));
  const tabs = Math.min(...emptyStarts);
  print('', 'first card', 'its request', 'empty app’s tabs', 'card / tabs');
  print('the start', ...[card, request, tabs].map((time) => `${time.toFixed(0)} ms`), (card / tabs).toFixed(1));
}

async function main(): Promise<void> {
  await build(webBuild, process.execPath, ['scripts/build.mjs', 'web']);
  await build(emptyApp, bin('expo'), ['export', '--platform', 'web', '--output-dir', emptyApp, 'scripts/emptyApp']);
  const app = await startServer({ port: 0, webRoot: webBuild });
  // Without a location, the feed has the posts of all countries: no single one has enough.
  app.sandbox.refuse({ path: '/ipinfo', status: 500 });
  const browser = await startBrowser();
  try {
    await compareStarts(browser, app.address);
    await compareScrolling(browser, app);
  } finally {
    await browser.close();
    await app.close();
  }
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
