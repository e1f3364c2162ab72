// Builds the bundles (`web`, `phones`) and prints their sizes, so that growth is seen.
import { readdirSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { bin, ensureInstalled, quietExpo, root, run, webBuild } from './tasks.mjs';

const platforms = { web: ['web'], phones: ['android', 'ios'] };

/** Packages that only a phone can use; the browser must not have to load them. */
const phoneOnly =
  /node_modules\/(react-native-moengage|@datadog|@sentry|@launchdarkly|@stripe|@react-native-firebase|stream-chat-|react-native-mmkv|react-native-nitro|react-native-compressor|react-native-image-crop|react-native-maps|react-native-permissions|@react-native-google-signin|expo-notifications|expo-secure-store|expo-camera|expo-media-library)/;

const filesBelow = (folder) => readdirSync(folder, { recursive: true }).map((name) => path.join(folder, String(name)));

const kilobytes = (bytes) => `${Math.round(bytes / 1024).toLocaleString('en')} kB`;

/** Prints all files above 100 kB, the largest first, and the total size. */
function sizesOf(folder) {
  const files = filesBelow(folder)
    .filter((name) => /\.(js|hbc)$/.test(name))
    .map((name) => ({ name, size: statSync(name).size }))
    .sort((a, b) => b.size - a.size);
  for (const { name, size } of files.filter((file) => file.size > 100 * 1024)) {
    const zipped = name.endsWith('.js') ? `, ${kilobytes(gzipSync(readFileSync(name)).length)} gzipped` : '';
    console.log(`  ${path.relative(folder, name)}  ${kilobytes(size)}${zipped}`);
  }
  console.log(`  ${files.length} files, ${kilobytes(files.reduce((sum, { size }) => sum + size, 0))} in all`);
}

function refusePhoneCode(folder) {
  const sources = filesBelow(folder)
    .filter((name) => name.endsWith('.js.map'))
    .flatMap((name) => JSON.parse(readFileSync(name, 'utf8')).sources);
  if (!sources.length) throw new Error('The web build has no source maps');
  const strangers = sources.filter((source) => phoneOnly.test(source));
  if (!strangers.length) return;
  console.error(`The web build contains libraries for phones:\n  ${strangers.slice(0, 10).join('\n  ')}`);
  process.exit(1);
}

const target = process.argv[2];
if (!platforms[target]) throw new Error('Say what to build: "web" or "phones"');
await ensureInstalled();

const folder = target === 'web' ? webBuild : path.join(root, 'dist', target);
rmSync(folder, { recursive: true, force: true });
const begin = new Date();
const { ok } = await run(
  bin('expo'),
  [
    'export',
    '--output-dir',
    folder,
    ...platforms[target].flatMap((platform) => ['--platform', platform]),
    ...(target === 'web' ? ['--source-maps'] : []),
  ],
  { env: quietExpo },
);
if (!ok) process.exit(1);
if (target === 'web') {
  refusePhoneCode(folder);
  // Dates the build back to its beginning, so that files changed meanwhile count as newer.
  utimesSync(path.join(folder, 'index.html'), begin, begin);
}
console.log(`\nSizes of the ${target} build`);
sizesOf(folder);
