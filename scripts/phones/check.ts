import { mkdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';

import { isNavigator } from '../../src/navigation/navigators';
import { folderOf, type System, systems } from './buildBundle';
import { checkChat } from './checkChat';
import { checkFullPhone } from './checkFullPhone';
import { openBrowser } from './drawing/openBrowser';
import type { Sized } from './faults';
import { type Visit, visitsTo } from './routes';
import { screens } from './screens';
import { startPhones } from './startPhones';

/**
 * Runs the bundles of both phones, with a simulated native side: started by itself, by a link, and at every route.
 * Fails on errors that the app reports, and on faults that anybody would see. Arguments choose some of the routes.
 */

const starts: { name: string; expected: string; link?: string; message?: object; storage?: 'locked' }[] = [
  { name: 'a plain start', expected: 'Midnight shiitake ramen' },
  { name: 'a start with unreadable storage', expected: 'Get started', storage: 'locked' },
  { name: 'a start from a link', link: 'https://www.zorvela.example/hashtags/tempeh', expected: '#tempeh' },
  { name: 'a start from a push message', message: { type: 'hashtag', tag: 'tempeh' }, expected: '#tempeh' },
];

/** A start needs some 2,050 of the bundle's 5,700 modules. Any others would only make it slower. */
const maxModules = 2500;

/** Whether a size differs clearly. Heights of texts are only estimates, so small differences say nothing. */
const differsClearly = (phone: number, browser: number) =>
  Math.abs(phone - browser) > Math.max(16, 0.25 * Math.min(phone, browser));

/**
 * Checks that the route has opened. If no stack has the route, the screen before it stays in front, and may look
 * perfect.
 */
function openingFaults({ name, params = {} }: Visit, front: string | null): string[] {
  const expected = isNavigator(name) && 'screen' in params ? params.screen : name;
  return front === expected ? [] : [`it did not open: ${front} is in front`];
}

/** The sandbox can answer everything, so a screen that offers to try again has sent a wrong request. */
const loadingFaults = (texts: string) =>
  /^(Retry|Try again)$/m.test(texts) ? ['it could not load, and offers to try again'] : [];

type Sizes = Map<number, { width: number; height: number }>;

const sizeFaults = (sizes: Sized[], browser: Sizes) =>
  sizes.flatMap(({ tag, name, width, height }) => {
    const other = browser.get(tag);
    if (!other || !(differsClearly(width, other.width) || differsClearly(height, other.height))) return [];
    const [here, there] = [{ width, height }, other].map(
      (size) => `${Math.round(size.width)} by ${Math.round(size.height)}`,
    );
    return [`a different size than in a browser: ${name} is ${here}, not ${there}`];
  });

async function main(): Promise<void> {
  const begin = Date.now();
  const phones = await startPhones();
  const browser = await openBrowser();
  const chosen = process.argv.slice(2);
  const visits = visitsTo(phones.sandbox.world, phones.address, chosen);
  let bad = 0;
  const unanswered = new Set<string>();
  const report = (system: System, name: string, notes: string[]) => {
    // Collected here, because the sandbox keeps only the last requests.
    for (const request of phones.sandbox.requests)
      if (request.status === 501) unanswered.add(`${request.method} ${request.path}`);
    if (notes.length) bad += 1;
    if (notes.length) console.log(`✗ ${system}: ${name}${notes.map((note) => `\n    ${note}`).join('')}`);
  };

  async function start(system: System, { name, expected, ...options }: (typeof starts)[number]): Promise<void> {
    const phone = await phones.start(system, { ...options, isVisitor: true });
    const { texts, errors, modulesRun } = await phone.ask({ awaits: expected });
    if (!texts.includes(expected)) errors.unshift(`"${expected}" did not appear. The screen shows:\n${texts}`);
    if (modulesRun > maxModules) errors.push(`it runs ${modulesRun} modules, and the limit is ${maxModules}`);
    report(system, name, errors);
    phone.close();
  }

  async function checkScenarios(system: System): Promise<void> {
    if (chosen.length > 0 && !chosen.includes('Chat')) return;
    report(system, 'a conversation', await checkChat(phones, system));
    report(system, 'a phone with full storage, whose clock was set back', await checkFullPhone(phones, system));
  }

  /** Several phones take their routes from the same list. A phone that has crashed or hangs is replaced. */
  async function visitRoutes(system: System, left: Visit[]): Promise<void> {
    const phone = await phones.start(system);
    for (let visit = left.shift(); visit; visit = left.shift()) {
      const { id, name, params, steps, from = { name, params } } = visit;
      const flow = path.join(folderOf(system), 'pages', `${id}.html`);
      try {
        const order = { open: from, steps, flow };
        const { front, texts, errors, faults, sizes } = await (steps
          ? phones.askNewPhone(order, system)
          : phone.ask(order));
        const wrongSizes = sizeFaults(sizes, await browser.measure(flow, screens[system]));
        report(system, id, [
          ...openingFaults(visit, front),
          ...loadingFaults(texts),
          ...errors,
          ...faults,
          ...wrongSizes,
        ]);
      } catch (error) {
        report(system, id, [String(error)]);
        phone.close();
        return visitRoutes(system, left);
      }
    }
    phone.close();
  }

  const phonesPerSystem = Math.max(1, Math.floor(availableParallelism() / 2));
  await Promise.all(
    systems.map(async (system) => {
      mkdirSync(path.join(folderOf(system), 'pages'), { recursive: true });
      const left = [...visits];
      await Promise.all([
        ...starts.map((way) => start(system, way)),
        checkScenarios(system),
        ...Array.from({ length: phonesPerSystem }, () => visitRoutes(system, left)),
      ]);
    }),
  );
  for (const request of unanswered) console.log(`✗ the sandbox has no answer to ${request}`);
  bad += unanswered.size;
  await browser.close();
  await phones.close();
  const seconds = Math.round((Date.now() - begin) / 1000);
  console.log(
    `${bad ? `✗ ${bad} failed` : '✓ all passed'}: ${visits.length} ways to open a route, on Android and iOS (${seconds} s)`,
  );
  if (bad) process.exitCode = 1;
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
