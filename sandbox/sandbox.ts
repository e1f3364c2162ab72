import { Hono } from 'hono';
import { cors } from 'hono/cors';

import { answerBehind } from './answerBehind';
import { openChatLine } from './chat/openChatLine';
import { registerControl } from './control/control';
import { domains } from './domains';
import type { LineClient, OpenLine } from './frame/openLine.types';
import { readRequest, type RecordedRequest, withOwnHost } from './frame/readRequest';
import { Refusal } from './frame/Refusal';
import { ConnectionLost, refusalAnswer, type RefusalRule, Trouble } from './frame/Trouble';
import { apiToken } from './frame/tokens';
import { checkToken, type SandboxApp } from './frame/viewer';
import { errorPage } from './site/sitePage';
import { createWorld } from './world/createWorld';
import type { World } from './world/World';

export interface Sandbox {
  /** Answers like the product's servers and the outside services together; rejects when offline. */
  fetch(request: Request): Promise<Response>;
  /** Opens a WebSocket, as the chat service's clients do. */
  openLine(address: string, client: LineClient): OpenLine;
  /** Whether a path belongs to the sandbox. All others belong to the app in the browser. */
  owns(path: string): boolean;

  /** The records behind the answers, to be read and changed at will. */
  readonly world: World;
  /** The latest requests, the oldest first. */
  readonly requests: RecordedRequest[];
  readonly trouble: Trouble;

  /** A token of the API's own log-in for this member. */
  tokenOf(username: string): string;

  goOffline(): void;
  /** Ends whatever trouble there is: offline, slow, behind or refusing. */
  comeBack(): void;
  beSlow(milliseconds: number): void;
  /** Lets reads miss the changes of the last milliseconds, as if they came from a stale copy. */
  beBehind(milliseconds: number): void;
  /**
   * Refuses matching requests, until `comeBack()` or the given number of times. For a whole flow see `refuseInTurn`.
   */
  refuse(rule: RefusalRule): void;
}

const mostRecorded = 1000;

/** No trouble affects the control page, since it is there to end the trouble. */
const isControl = ({ path }: RecordedRequest) => /^\/sandbox(\/|$)/.test(path);

/** The CORS rules of the product's servers. Outside services allow everything. */
const productCors = cors({
  origin: '*',
  allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
  allowHeaders: ['Authorization', 'App-Version', 'App-Build', 'App-Platform', 'Content-Type', 'skip'],
  exposeHeaders: ['Date'],
});

const pause = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** Rejects as soon as the request is aborted. */
const rejectOnAbort = ({ signal }: Request) =>
  new Promise<never>((_, reject) => {
    const stop = () => reject(signal.reason);
    if (signal.aborted) stop();
    else signal.addEventListener('abort', stop, { once: true });
  });

/** One sandbox with a world of its own. Nothing is shared between two of them. */
export function createSandbox(): Sandbox {
  const world = createWorld();
  const trouble = new Trouble();
  const requests: RecordedRequest[] = [];
  const app: SandboxApp = new Hono();

  const productPaths = ['/api/*', '/signals'];
  for (const path of productPaths) app.use(path, productCors);
  app.use('*', cors({ origin: '*' }));
  app.use('*', async (c, next) => {
    await next();
    c.header('Date', new Date(world.clock.now()).toUTCString());
  });
  app.use('*', async (c, next) => {
    const { record } = c.env;
    const rule = isControl(record) ? undefined : trouble.ruleFor(record);
    if (!rule) return next();
    if (rule.late) {
      await next();
      return trouble.transfer(c.req.raw.signal, rule.late);
    }
    const work = rule.takes && pause(rule.takes).then(next);
    if (rule.status === undefined) return work || next();
    // The client is refused at once, and `work` may still go on.
    record.isRefused = true;
    if (rule.isDone) await next();
    const refusal = refusalAnswer(rule);
    c.res = c.req.header('Accept')?.includes('text/html') ? await errorPage(c, refusal.status) : refusal;
  });
  for (const path of productPaths) app.use(path, checkToken(world));
  const answerFromPast = answerBehind(world, trouble);
  for (const path of ['/api/*', '/search/*']) app.use(path, answerFromPast);
  for (const register of domains) register(app, world);

  app.notFound((c) => c.json({ error: `The sandbox has no answer to ${c.req.method} ${c.req.path} yet` }, 501));
  app.onError((error, c) => {
    if (error instanceof ConnectionLost) throw error;
    if (error instanceof Refusal) return c.json(error.body, error.status);
    if (error instanceof SyntaxError) return c.json({ error: 'The body is no JSON' }, 400);
    console.error(error);
    return c.json({ error: `The sandbox failed: ${error.message}` }, 500);
  });

  async function answer(sent: Request): Promise<Response> {
    const { request, record } = await readRequest(sent);
    world.clock.catchUp();
    if (!isControl(record) && record.method !== 'OPTIONS') {
      requests.push(record);
      if (requests.length > mostRecorded) requests.shift();
      await trouble.transfer(sent.signal);
    }
    const response = await app.fetch(request, { record });
    record.status = response.status;
    return withOwnHost(response, sent);
  }

  /** The first parts of all paths that the sandbox answers. */
  const folders = () => new Set(app.routes.map(({ path }) => path.split('/')[1]));

  const sandbox: Sandbox = {
    fetch: (request) => Promise.race([answer(request), rejectOnAbort(request)]),
    openLine: (address, client) => openChatLine({ world, trouble, requests }, address, client),
    owns: (path) => folders().has(path.split('/')[1]),
    world,
    requests,
    trouble,
    tokenOf: (username) => apiToken(world, world.people.named(username)),
    goOffline: () => {
      trouble.isOffline = true;
    },
    comeBack: () => trouble.end(),
    beSlow: (milliseconds) => {
      trouble.delay = milliseconds;
    },
    beBehind: (milliseconds) => {
      trouble.behind = milliseconds;
    },
    refuse: (rule) => {
      trouble.refusals.push({ ...rule });
    },
  };
  registerControl(app, sandbox);
  return sandbox;
}
