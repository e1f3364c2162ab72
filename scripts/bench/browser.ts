import { spawn } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import type { Readable, Writable } from 'node:stream';

import { findBrowser } from '../browser.mjs';

type Answer = Record<string, unknown>;
type Listener = (params: Answer) => void;

/** A page that is controlled through the browser's DevTools protocol. */
export interface Page {
  send(method: string, params?: object): Promise<Answer>;
  on(event: string, listener: Listener): void;
  /** Runs a function in the page. Its argument and its result must be plain data. */
  run<Given, Result>(task: (given: Given) => Result, given: Given): Promise<Awaited<Result>>;
  close(): Promise<void>;
}

export interface Browser {
  open(): Promise<Page>;
  close(): Promise<void>;
}

/** Sends commands to the browser. They and their answers are JSON, each followed by a NUL character. */
function connect(input: Writable, output: Readable) {
  const waiting = new Map<number, { resolve: (answer: Answer) => void; reject: (error: Error) => void }>();
  const listeners = new Map<string, Listener>();
  let lastId = 0;
  let rest = '';

  output.setEncoding('utf8').on('data', (text: string) => {
    const messages = (rest + text).split('\0');
    rest = messages.pop() ?? '';
    for (const { id, result, error, method, params, sessionId } of messages.map((message) => JSON.parse(message))) {
      const command = waiting.get(id);
      waiting.delete(id);
      if (error) command?.reject(new Error(error.message));
      else if (command) command.resolve(result);
      else listeners.get(`${sessionId} ${method}`)?.(params);
    }
  });

  output.once('close', () => {
    for (const { reject } of waiting.values()) reject(new Error('The browser has closed'));
  });

  return {
    send: (method: string, params: object = {}, sessionId?: unknown) =>
      new Promise<Answer>((resolve, reject) => {
        const id = ++lastId;
        waiting.set(id, { resolve, reject });
        input.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
      }),
    on: (event: string, sessionId: unknown, listener: Listener) => {
      listeners.set(`${sessionId} ${event}`, listener);
    },
  };
}

/**
 * Starts a browser for measurements. The library behind the journeys would distort them: it watches the network, so the
 * browser looks up which line of code sent each request. In a large script, that takes longer than the request itself.
 */
export async function startBrowser(): Promise<Browser> {
  const program = findBrowser();
  if (!program)
    throw new Error('No Chromium found. Install one (Debian: apt-get install chromium) or name it in CHROMIUM.');
  const profile = await mkdtemp(path.join(tmpdir(), 'bench-'));
  const child = spawn(
    program,
    ['--headless', '--no-sandbox', '--no-first-run', '--remote-debugging-pipe', `--user-data-dir=${profile}`],
    { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] },
  );
  const ended = new Promise((resolve) => child.once('exit', resolve));
  const connection = connect(child.stdio[3] as Writable, child.stdio[4] as Readable);

  return {
    async open() {
      const { browserContextId } = await connection.send('Target.createBrowserContext');
      const { targetId } = await connection.send('Target.createTarget', { url: 'about:blank', browserContextId });
      const { sessionId } = await connection.send('Target.attachToTarget', { targetId, flatten: true });
      const send = (method: string, params?: object) => connection.send(method, params, sessionId);
      await send('Page.enable');
      return {
        send,
        on: (event, listener) => connection.on(event, sessionId, listener),
        async run(task, given) {
          const expression = `(${task})(${JSON.stringify(given)})`;
          const answer = await send('Runtime.evaluate', { expression, awaitPromise: true, returnByValue: true });
          const { result, exceptionDetails } = answer as { result: { value: never }; exceptionDetails?: object };
          if (exceptionDetails) throw new Error(JSON.stringify(exceptionDetails));
          return result.value;
        },
        close: async () => void (await connection.send('Target.disposeBrowserContext', { browserContextId })),
      };
    },
    async close() {
      child.kill();
      await ended;
      await rm(profile, { recursive: true, force: true, maxRetries: 5 });
    },
  };
}
