// Runs the journeys of e2e/ in the exported web build, which is built again if the code has changed. Arguments choose
// some of them by name.
import { existsSync, readdirSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { run as runTests } from 'node:test';
import { spec } from 'node:test/reporters';

import { findBrowser } from './browser.mjs';
import { ensureInstalled, root, run, webBuild } from './tasks.mjs';

await ensureInstalled();

if (!findBrowser()) {
  console.error('No Chromium found. Install one (Debian: apt-get install chromium) or name it in CHROMIUM.');
  process.exit(1);
}

/** What the web build is made of. */
const sources = [
  'src',
  'public',
  'package-lock.json',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
];

/** Includes the times of folders, which change when a file is deleted. Tests are not part of the build. */
function changedAt(name) {
  if (/\.test\.tsx?$/.test(name)) return 0;
  const found = statSync(name);
  const inside = found.isDirectory() ? readdirSync(name).map((child) => changedAt(path.join(name, child))) : [];
  return Math.max(found.mtimeMs, ...inside);
}

const built = path.join(webBuild, 'index.html');
const isNew =
  existsSync(built) && statSync(built).mtimeMs > Math.max(...sources.map((name) => changedAt(path.join(root, name))));
if (!isNew) {
  const { ok } = await run(process.execPath, ['scripts/build.mjs', 'web']);
  if (!ok) process.exit(1);
}

const all = readdirSync(path.join(root, 'e2e')).filter((name) => name.endsWith('.journey.ts'));
const chosen = process.argv.slice(2);
const unknown = chosen.filter((part) => !all.some((name) => name.includes(part)));
if (unknown.length) {
  console.error(`No journey is called ${unknown.join(' or ')}.`);
  process.exit(1);
}

/** Takes as long as many others together, so it begins first. The command `node --test` would sort by name. */
const longest = 'languages.journey.ts';
const journeys = all
  .filter((name) => !chosen.length || chosen.some((part) => name.includes(part)))
  .sort((a, b) => Number(b === longest) - Number(a === longest));

process.env.NODE_OPTIONS = `${process.env.NODE_OPTIONS ?? ''} --import tsx`;
// A journey keeps more than one core busy at times, and often none.
const concurrency = Math.ceil(0.75 * availableParallelism());
/** For each file, in ms. A journey that hangs fails then, instead of blocking the run. */
const timeout = 20 * 60_000;
runTests({ files: journeys.map((name) => path.join(root, 'e2e', name)), concurrency, timeout })
  .on('test:fail', () => (process.exitCode = 1))
  .compose(new spec())
  .pipe(process.stdout);
