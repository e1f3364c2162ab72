import assert from 'node:assert/strict';
import { after, afterEach, before } from 'node:test';
import { setTimeout } from 'node:timers/promises';

import { chromium, type Browser, type BrowserContextOptions, type ConsoleMessage, type Page } from 'playwright-core';

import { findBrowser } from '../scripts/browser.mjs';
import { startServer } from '../sandbox/server';

type Server = Awaited<ReturnType<typeof startServer>>;

interface Visit {
  /** The path at which the app is opened. */
  path?: string;
  /** What an earlier visit left in the app's storage. */
  stored?: Record<string, string>;
  context?: BrowserContextOptions;
  /** Called with the page before it loads anything. */
  prepare?: (page: Page) => void;
}

const phone: BrowserContextOptions = { viewport: { width: 390, height: 844 }, hasTouch: true, locale: 'en-GB' };

/** Stored by an earlier visit, so that the app opens without the welcome. */
export const withoutWelcome = { isSignUpSeen: 'true' };

/** Waits until something is true, for at least 40 seconds: the machine may be busy. */
export async function until(isTrue: () => boolean | Promise<boolean>, what = String(isTrue)): Promise<void> {
  for (let tries = 0; !(await isTrue()); tries += 1) {
    assert.ok(tries < 800, `Waited in vain until ${what}`);
    await setTimeout(50);
  }
}

/** Leaves out what browsers log about failed requests and WebSockets, which journeys often cause on purpose. */
const isOwnFault = (message: ConsoleMessage) =>
  message.type() === 'error' && !/^(Failed to load resource|WebSocket )/.test(message.text());

/** A harmless error of the list library in browsers: it measures rows late, when they may be gone. */
const lateMeasure = 'index out of bounds, not enough layouts';

/** A sandbox and a browser for the journeys of one file. Errors that no screen shows make a journey fail, too. */
export function journeys() {
  let server: Server;
  let browser: Browser;
  let faults: string[] = [];

  before(async () => {
    server = await startServer({ port: 0, webRoot: process.env.WEB_BUILD || 'dist/web' });
    browser = await chromium.launch({ executablePath: findBrowser() });
  });
  afterEach(() => {
    const found = faults;
    faults = [];
    assert.deepEqual(found, []);
  });
  after(async () => {
    await browser?.close();
    await server?.close();
  });

  const app = {
    get sandbox() {
      return server.sandbox;
    },
    get address() {
      return server.address;
    },
    /** What the app has stored of a member who is logged in. */
    asMember: (username: string) => ({ ...withoutWelcome, username, token: server.sandbox.tokenOf(username) }),
    /** Opens the app in a browser context of its own, as if on another phone. */
    async visit({ path = '/', stored = withoutWelcome, context, prepare }: Visit = {}): Promise<Page> {
      const visitor = await browser.newContext({ ...phone, ...context });
      visitor.on('weberror', (thrown) => {
        const { message, stack } = thrown.error();
        if (message !== lateMeasure) faults.push(String(stack));
      });
      // The sandbox has no route for this request.
      visitor.on('response', (answer) => answer.status() === 501 && faults.push(`501 ${answer.url()}`));
      visitor.on('console', (message) => isOwnFault(message) && faults.push(message.text()));
      await visitor.addInitScript((items) => {
        // `about:blank` has no storage.
        if (origin === 'null' || sessionStorage.getItem('visited')) return;
        sessionStorage.setItem('visited', 'true');
        for (const [key, value] of Object.entries(items)) localStorage.setItem(key, value);
      }, stored);
      const page = await visitor.newPage();
      // Long enough for a busy machine.
      page.setDefaultTimeout(40_000);
      page.setDefaultNavigationTimeout(120_000);
      prepare?.(page);
      await page.goto(server.address + path);
      return page;
    },
    /** Opens the app as robin, and waits until push messages can reach it. */
    async visitAsRobin(visit: Omit<Visit, 'stored'> = {}): Promise<Page> {
      const { world } = server.sandbox;
      const robin = world.people.named('robin');
      const others = robin.pushTokens;
      const page = await app.visit({ ...visit, stored: app.asMember('robin') });
      await until(() =>
        robin.pushTokens.some((phone) => !others.includes(phone) && world.phones.tokens.includes(phone.token)),
      );
      return page;
    },
  };
  return app;
}

/** The app ignores a second press that follows faster, since another button may have moved under the finger. */
export const pauseBetweenPresses = (page: Page) => page.waitForTimeout(350);

/** Presses the arrow of the screen in front. */
export async function back(page: Page) {
  await pauseBetweenPresses(page);
  await page.locator('[data-testid="header-back-button"]:not([inert] *)').last().click();
  await pauseBetweenPresses(page);
}

/** Turns the wheel over the middle of the screen. */
export async function scroll(page: Page, by: number): Promise<void> {
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, by);
  await page.waitForTimeout(300);
}

/** Pulls to refresh the list on the screen, with a finger. */
export async function pullDown(page: Page): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 195, y: 300 });
  for (let y = 310; y <= 450; y += 10) await touch('touchMove', { x: 195, y });
  await touch('touchEnd');
  await browser.detach();
}
