// Starts the sandbox and the app: in the browser, or on a phone with `android` or `ios`. With `sandbox`, starts only
// that.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

import { bin, ensureInstalled, quietExpo, root } from './tasks.mjs';

/** Some systems let two servers share a port if they listen on different addresses, so `isFree` tries two. */
const isFreeAt = (port, host) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, host, () => probe.close(() => resolve(true)));
  });

const isFree = async (port) => (await isFreeAt(port)) && (await isFreeAt(port, '127.0.0.1'));

async function freePort(first) {
  for (let port = first; port < first + 50; port++) if (await isFree(port)) return port;
  throw new Error(`No port is free from ${first} to ${first + 49}`);
}

/** Expo's server exits if it cannot open a browser. Linux may have none, and `openPage.mjs` does not fail then. */
const safeBrowser = process.platform === 'linux' &&
  !process.env.WSL_DISTRO_NAME &&
  !process.env.BROWSER && { BROWSER: process.execPath, BROWSER_ARGS: 'scripts/openPage.mjs' };

await ensureInstalled();

const [target = 'web', ...options] = process.argv.slice(2);
const sandboxPort = await freePort(4400);
const appPort = await freePort(8081);

/** Restarts the sandbox when its files change, even those that it only reads. */
const watch = [
  'watch',
  '--clear-screen=false',
  '--include',
  'sandbox/**/*',
  '--exclude',
  '**/*.test.ts',
  'sandbox/server.ts',
];
const known = {
  web: ['--app', `http://localhost:${appPort}`],
  android: ['--phones'],
  ios: ['--phones'],
};
const children = [
  spawn(bin('tsx'), [...watch, '--port', String(sandboxPort), ...(known[target] ?? []), ...options], {
    cwd: root,
    // Keyboard input is for the app's own server.
    stdio: ['ignore', 'inherit', 'inherit'],
  }),
];
if (target !== 'sandbox') {
  const app = target === 'web' ? ['start', '--web'] : [`run:${target}`];
  children.push(
    spawn(bin('expo'), [...app, '--port', String(appPort)], {
      cwd: root,
      stdio: 'inherit',
      env: {
        ...process.env,
        ...safeBrowser,
        ...quietExpo,
        EXPO_PUBLIC_SANDBOX_PORT: String(sandboxPort),
      },
    }),
  );
}

if (target === 'web') console.log(`\nThe app:      http://localhost:${appPort}`);
console.log(`The sandbox:  http://localhost:${sandboxPort}/sandbox\n`);

const stopAll = () => children.forEach((child) => child.kill());
process.on('SIGINT', stopAll);
process.on('SIGTERM', stopAll);
for (const child of children) {
  child.on('exit', (code) => {
    stopAll();
    process.exitCode ||= code ?? 0;
  });
}
