// The journeys of e2e/ through the exported web build; names after the command choose some of them.
import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';

import { findBrowser } from './browser.mjs';
import { ensureInstalled, root, run, webBuild } from './tasks.mjs';

await ensureInstalled();

if (!findBrowser()) {
  console.error('No Chromium found. Install one (Debian: apt-get install chromium) or name it in CHROMIUM.');
  process.exit(1);
}
if (!existsSync(path.join(webBuild, 'index.html'))) {
  const { ok } = await run(process.execPath, ['scripts/build.mjs', 'web']);
  if (!ok) process.exit(1);
}

const chosen = process.argv.slice(2);
const journeys = readdirSync(path.join(root, 'e2e'))
  .filter((name) => name.endsWith('.journey.ts') && (!chosen.length || chosen.some((part) => name.includes(part))))
  .map((name) => `e2e/${name}`);
if (!journeys.length) {
  console.error('No journey has that name.');
  process.exit(1);
}

const { ok } = await run(process.execPath, [
  '--import',
  'tsx',
  '--test',
  '--test-concurrency=4',
  '--test-reporter=spec',
  ...journeys,
]);
process.exit(ok ? 0 : 1);
