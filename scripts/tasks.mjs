import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)));

/** Keeps Expo from asking for an account, sending reports and looking up versions. */
export const quietExpo = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_GIT_STATUS: '1' };

/**
 * The folder of the web build. `WEB_BUILD` names another one, to keep a build that somebody else uses in this checkout.
 */
export const webBuild = path.resolve(root, process.env.WEB_BUILD || 'dist/web');

/** The path of a program in node_modules/.bin, which runs without an extra shell. */
export const bin = (name) => path.join(root, 'node_modules', '.bin', name);

/** Runs a command with its output passed through, or collected when several run side by side. */
export function run(command, args, { collect = false, env = {} } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: collect ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    const chunks = [];
    child.stdout?.on('data', (chunk) => chunks.push(chunk));
    child.stderr?.on('data', (chunk) => chunks.push(chunk));
    child.on('error', (error) => resolve({ ok: false, output: String(error) }));
    child.on('close', (code) => resolve({ ok: code === 0, output: Buffer.concat(chunks).toString() }));
  });
}

const readJson = (name) => JSON.parse(readFileSync(path.join(root, name), 'utf8'));

/** Older versions install all packages, but then fail inside of them. */
function refuseOldNode() {
  const needed = readJson('package.json').engines.node.replace('>=', '');
  if (process.versions.node.localeCompare(needed, 'en', { numeric: true }) >= 0) return;
  console.error(`Node.js ${needed} or newer is needed (https://nodejs.org). This is ${process.versions.node}.`);
  process.exit(1);
}

/** The packages in a lock file, by their paths. */
const packagesIn = (lockFile) => readJson(lockFile).packages;

/** Compares the lock file with npm's own list of what it has installed. Optional packages may be for other systems. */
function isInstalled() {
  const noted = 'node_modules/.package-lock.json';
  if (!existsSync(path.join(root, noted))) return false;
  const present = packagesIn(noted);
  return Object.entries(packagesIn('package-lock.json')).every(([place, { version, optional }]) =>
    place in present ? present[place].version === version : optional || place === '',
  );
}

/** Installs the packages where nobody has done so yet, or the lock file has changed since. */
export async function ensureInstalled() {
  refuseOldNode();
  if (isInstalled()) return;
  console.log('Installing packages …');
  const { ok } = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  if (!ok) process.exit(1);
}

/** Runs tasks side by side, shows each output when its task ends, and fails when one of them does. */
export async function sideBySide(tasks) {
  const results = await Promise.all(
    tasks.map(async ({ title, command, args, env }) => {
      const start = Date.now();
      const { ok, output } = await run(command, args, { collect: true, env });
      const seconds = ((Date.now() - start) / 1000).toFixed(0);
      console.log(`\n${ok ? '✓' : '✗'} ${title} (${seconds} s)\n${output.trimEnd()}`);
      return { title, ok };
    }),
  );
  const failed = results.filter(({ ok }) => !ok).map(({ title }) => title);
  if (failed.length) {
    console.error(`\nFailed: ${failed.join(', ')}`);
    process.exit(1);
  }
}
