// The sandbox and the app together: in the browser, or on a phone with `android` or `ios`.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

import { bin, ensureInstalled, quietExpo, root } from './tasks.mjs';

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

async function freePort(first) {
  for (let port = first; port < first + 50; port++) if (await isFree(port)) return port;
  throw new Error(`No free port from ${first} on`);
}

await ensureInstalled();

const phone = process.argv[2];
const sandboxPort = await freePort(4400);
const appPort = await freePort(8081);
const children = [
  spawn(bin('tsx'), ['sandbox/server.ts', '--port', String(sandboxPort)], { cwd: root, stdio: 'inherit' }),
  spawn(bin('expo'), [...(phone ? [`run:${phone}`] : ['start', '--web']), '--port', String(appPort)], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...quietExpo, EXPO_PUBLIC_SANDBOX_PORT: String(sandboxPort) },
  }),
];

if (!phone) console.log(`\nThe app:      http://localhost:${appPort}`);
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
