import { Hono, type MiddlewareHandler } from 'hono';

import { domains } from './domains';
import type { Trouble } from './frame/Trouble';
import { checkToken, type Environment, type SandboxApp, viewerOf } from './frame/viewer';
import { type Row, Table } from './world/Table';
import { World } from './world/World';

/** The rows of each table, as JSON. */
type Texts = Record<string, string>;
type Entry = [name: string, table: Table<Row>];

const tablesOf = (world: World) => Object.entries(world).filter((entry): entry is Entry => entry[1] instanceof Table);

/** GET requests that are no reads, since they create something. */
const creating = /^\/api\/(v1\/google\/check|v2\/marketplace\/accounts\/onboarding)/;

/** The same routes over tables of their own, which `fill` replaces by an earlier state. */
function createReplica(world: World) {
  const behind: World = Object.assign(new World(), world, Object.fromEntries(tablesOf(new World())));
  const filledWith: Texts = {};
  const app: SandboxApp = new Hono();
  // Tokens are checked against the current members. A member who is not in the earlier state yet is added to it.
  app.use('/api/*', checkToken(world), async (c, next) => {
    const viewer = viewerOf(c);
    if (viewer) c.set('viewer', behind.people.get(viewer._id) ?? behind.people.add(viewer));
    await next();
  });
  for (const register of domains) register(app, behind);
  app.onError((error) => {
    throw error;
  });

  function fill(texts: Texts): void {
    for (const [name, table] of tablesOf(behind)) {
      const text = texts[name] ?? '[]';
      if (filledWith[name] === text) continue;
      filledWith[name] = text;
      for (const { _id } of [...table]) table.remove(_id);
      for (const row of JSON.parse(text) as Row[]) table.add(row);
    }
  }
  return { app, fill };
}

/** Lets reads of the product and of the hosted search see a change only after `trouble.behind` milliseconds. */
export function answerBehind(world: World, trouble: Trouble): MiddlewareHandler<Environment> {
  /** The latest changes, the oldest first, each with the rows from right before it. */
  let changes: { time: number; before: Texts }[] = [];
  let replica: ReturnType<typeof createReplica> | undefined;

  /** The tables as they are now. To save memory, those that have not changed share their string with the last change. */
  function textsNow(): Texts {
    const last = changes.at(-1)?.before ?? {};
    const texts = tablesOf(world).map(([name, table]) => [name, JSON.stringify([...table])] as const);
    return Object.fromEntries(texts.map(([name, text]) => [name, last[name] === text ? last[name] : text]));
  }

  return async (c, next) => {
    if (!trouble.behind) return next();
    const { method, path } = c.env.record;
    const isRead = path.startsWith('/search/') || (method === 'GET' && !creating.test(path));
    const now = world.clock.now();
    changes = changes.filter(({ time }) => time + trouble.behind > now);
    if (!isRead) changes.push({ time: now, before: textsNow() });
    const [oldest] = changes;
    if (!isRead || !oldest) return next();
    replica ??= createReplica(world);
    replica.fill(oldest.before);
    return replica.app.fetch(c.req.raw, c.env);
  };
}
