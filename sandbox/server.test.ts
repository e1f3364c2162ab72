/*
 * Starts the real server on a free port with a small web build in a temporary folder and talks to
 * it over HTTP. The tests cover files and their types, byte ranges, the headers for browsers,
 * which origins are let in, broken addresses and going offline. They share one server, so a test
 * that changes its state must change it back.
 */
import { mkdtemp, mkdir, rm, writeFile } from 'node:fs/promises';
import http from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { startServer } from './server';

let server: Awaited<ReturnType<typeof startServer>>;
let webRoot: string;

beforeAll(async () => {
  const folder = await mkdtemp(path.join(tmpdir(), 'web-build-'));
  webRoot = path.join(folder, 'web');
  await mkdir(path.join(webRoot, '_expo/static'), { recursive: true });
  // Lies next to the web root and not in it, so that a test can show that a path with an encoded
  // '../' does not reach it.
  await writeFile(path.join(folder, 'secret.txt'), 'not served');
  await writeFile(path.join(webRoot, 'index.html'), '<title>The app</title>');
  await writeFile(path.join(webRoot, '_expo/static/app-1a2b.js'), 'run()');
  await mkdir(path.join(webRoot, 'assets'));
  await writeFile(path.join(webRoot, 'assets/sheep.mp4'), '0123456789');
  // Port 0 lets the system choose a free one, which the tests then read from the server's address.
  server = await startServer({ port: 0, webRoot });
});

afterAll(async () => {
  await server.close();
  // Removes the parent of the web root, which also holds secret.txt.
  await rm(path.dirname(webRoot), { recursive: true });
});

/**
 * Sends the path exactly as written and allows any Host or Origin header. Each request has a
 * connection of its own. A connection that ends without an answer rejects the promise, which the
 * offline test relies on.
 */
const ask = (pathname: string, options: http.RequestOptions = {}) =>
  new Promise<{ status?: number; headers: http.IncomingHttpHeaders; text: string }>((resolve, reject) => {
    const { port } = new URL(server.address);
    const request = http.request({ port, path: pathname, agent: false, ...options }, (answer) => {
      let text = '';
      answer.on('data', (part) => (text += part));
      answer.on('end', () => resolve({ status: answer.statusCode, headers: answer.headers, text }));
    });
    request.on('error', reject);
    request.end();
  });

// A path that matches no file gets the app's index page with status 200, even if its percent sign
// is broken, because the app does its own routing.
test.each([
  ['/_expo/static/app-1a2b.js', 'text/javascript; charset=utf-8', 'run()'],
  ['/restaurants/Green-Fork-12345678', 'text/html; charset=utf-8', 'The app'],
  ['/..%2fsecret.txt', 'text/html; charset=utf-8', 'The app'],
  ['/restaurants/100%-plants', 'text/html; charset=utf-8', 'The app'],
  ['/media/image/upload/v1/noodles/ramen.svg', 'image/svg+xml', '<svg'],
  ['/site/static/avatars/pea.png', 'image/svg+xml', '<svg'],
])('serves %s', async (pathname, type, text) => {
  const answer = await ask(pathname);
  expect(answer).toMatchObject({ status: 200, headers: { 'content-type': type } });
  expect(answer.text).toContain(text);
});

// Both ends of a range are included, so 2-4 is three bytes. A start behind the end, like 20 in a
// file of ten bytes, gets the whole file with 200. The last row depends on the exact size of the
// video and must change with it.
test.each([
  ['/assets/sheep.mp4', 'bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['/assets/sheep.mp4', 'bytes=6-', 206, '6789', 'bytes 6-9/10'],
  ['/assets/sheep.mp4', 'bytes=20-', 200, '0123456789', undefined],
  ['/media/video/upload/v1/noodles.mp4', 'bytes=4-7', 206, 'ftyp', 'bytes 4-7/143789'],
])('a request for %s with the header “Range: %s” gets the status %i and “%s”', async (...row) => {
  const [pathname, Range, status, text, contentRange] = row;
  const answer = await ask(pathname, { headers: { Range } });
  expect(answer).toMatchObject({ status, text });
  expect(answer.headers['content-range']).toBe(contentRange);
});

test('browsers may send the methods and headers that the app uses, and no other header', async () => {
  const { headers } = await ask('/api/v1/users/update/bio', {
    method: 'OPTIONS',
    headers: {
      Origin: 'http://localhost:8081',
      'Access-Control-Request-Method': 'PUT',
      'Access-Control-Request-Headers': 'app-build,x-other',
    },
  });
  expect(headers['access-control-allow-methods']).toContain('PUT');
  expect(headers['access-control-allow-headers']?.toLowerCase().split(',')).toEqual(
    expect.arrayContaining(['authorization', 'app-build', 'skip']),
  );
  // The allowed headers are a list of the server's own and not an echo of what was asked for.
  expect(headers['access-control-allow-headers']).not.toContain('x-other');
  expect((await ask('/api/v1/categories')).headers).toMatchObject({ 'access-control-allow-origin': '*' });
});

// A request without an Origin, as from a phone, is let in. Where a page's own domain points to the
// sandbox, Host and Origin agree, so comparing them is not enough; the host itself must be an IP
// address or a local name, and '127.evil.example' only begins like one.
test.each([
  ['a page of the app', { Origin: 'http://localhost:8081' }, 200],
  ['a page of the app under an IP address', { Host: '[::1]:4400', Origin: 'http://127.0.0.2:8081' }, 200],
  ['a page on the same network', { Host: '192.168.1.20:4400', Origin: 'http://192.168.1.20:8081' }, 200],
  ['a phone', { Host: '192.168.1.20:4400' }, 200],
  ['a page of somebody else', { Origin: 'https://evil.example' }, 403],
  ['a page whose domain begins like an IP address', { Origin: 'http://127.evil.example' }, 403],
  ['a page that hides its origin', { Origin: 'null' }, 403],
  [
    'a page whose own domain points to the sandbox',
    { Host: 'evil.example:4400', Origin: 'http://evil.example:4400' },
    403,
  ],
  [
    'a page whose own domain points to the sandbox and begins like an IP address',
    { Host: '127.evil.example:4400', Origin: 'http://127.evil.example:4400' },
    403,
  ],
])('%s with the headers %j gets the status %i', async (_, headers, status) => {
  expect((await ask('/sandbox', { headers })).status).toBe(status);
});

test('an address with a broken percent sign gets an answer like any other', async () => {
  const headers = { Authorization: 'bearer sandbox-visitor' };
  // The escape sequence breaks off in the middle of a character, so decoding it fails; the answer
  // is still a plain 404.
  expect((await ask('/api/v1/reviews/%E0%A4%A', { headers })).status).toBe(404);
  const page = encodeURIComponent('https://green-fork.example/100%-plants');
  expect((await ask(`/links/preview?url=${page}`)).text).toContain('100% plants');
});

test('offline, the services do not answer, but the app’s files and the control page do', async () => {
  // The server stays offline until the command below, so the test has to end with it.
  server.sandbox.goOffline();
  await expect(ask('/ipinfo/json?token=any')).rejects.toThrow();
  expect((await ask('/')).text).toContain('The app');
  expect((await ask('/sandbox')).text).toContain('Offline');

  const comeBack = { method: 'POST', headers: { 'Content-Type': 'application/x-www-form-urlencoded' } };
  // A request of its own, because ask sends no body.
  const { status } = await new Promise<http.IncomingMessage & { status?: number }>((resolve) => {
    const request = http.request(
      { port: new URL(server.address).port, path: '/sandbox/control', agent: false, ...comeBack },
      (answer) => resolve(Object.assign(answer, { status: answer.statusCode })),
    );
    request.end('command=comeBack');
  });
  expect(status).toBe(303);
  expect((await ask('/ipinfo/json?token=any')).status).toBe(200);
});
