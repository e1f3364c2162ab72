/*
 * Compiles Yoga's C++ sources together with the project's own `engine.cpp` into a native Node
 * module and returns its path. The result is kept in a cache folder under a name derived from its
 * inputs, so later calls return at once.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import path from 'node:path';

import { root, run } from '../../tasks.mjs';

const sources = path.join(root, 'node_modules/react-native/ReactCommon/yoga');
const ours = path.join(root, 'scripts/phones/layout/engine.cpp');
const cache = path.join(root, 'node_modules/.cache/phones');

/** Compiles the layout engine of the installed React Native, once for each version, and returns its path. */
export async function buildEngine(): Promise<string> {
  const reactNative = readFileSync(path.join(root, 'node_modules/react-native/package.json'), 'utf8');
  // The whole `package.json` counts, so another React Native version gives another file name.
  // Compiler flags are not part of the key: after changing them, delete the cached file.
  const key = createHash('sha256')
    .update(reactNative)
    .update(readFileSync(ours))
    .update(process.platform + process.arch);
  const engine = path.join(cache, `layout-${key.digest('hex').slice(0, 12)}.node`);
  if (existsSync(engine)) return engine;

  console.log('Compiling React Native’s layout engine …');
  mkdirSync(cache, { recursive: true });
  const files = readdirSync(sources, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.cpp'));
  const headers = [sources, path.join(root, 'node_modules/node-api-headers/include')].map((folder) => `-I${folder}`);
  // Node itself provides the Node-API functions when it loads the module; without these flags the
  // macOS linker rejects them as undefined.
  const linking = process.platform === 'darwin' ? ['-undefined', 'dynamic_lookup'] : [];
  // Another process may be compiling it, too.
  const unfinished = `${engine}.${process.pid}`;
  const { ok, output } = await run(
    process.env.CXX || 'g++',
    ['-std=c++20', '-O1', '-fPIC', '-shared', '-w', ...linking, ...headers, ours]
      .concat(files.map((name) => path.join(sources, name)))
      .concat('-o', unfinished),
    { collect: true },
  );
  if (!ok) throw new Error(`The layout engine needs a C++ compiler (Debian: apt-get install g++).\n${output}`);
  // Renaming within one folder puts the finished file in place in one step, so the `existsSync`
  // above cannot find a half-written engine in another process.
  renameSync(unfinished, engine);
  return engine;
}
