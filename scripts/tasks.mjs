import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)));

/** Expo works without accounts, reports and version look-ups. */
export const quietExpo = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_GIT_STATUS: '1' };

/** Where the web build lies; `WEB_BUILD` keeps the one of somebody else who builds in this checkout. */
export const webBuild = path.resolve(root, process.env.WEB_BUILD || 'dist/web');

/** A program of node_modules/.bin, run without another shell between. */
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

/** What a lock file names, by its place. */
const packagesIn = (lockFile) => JSON.parse(readFileSync(path.join(root, lockFile), 'utf8')).packages;

/** npm notes what it has installed; what is optional may not be made for this machine. */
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
