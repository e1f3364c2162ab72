import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';

import { startServer } from '../../sandbox/server';
import { root } from '../tasks.mjs';
import { buildBundle, folderOf, type System, systems } from './buildBundles';
import { openDrawer } from './drawing/openDrawer';
import { buildEngine } from './layout/buildEngine';
import { visitsTo } from './routes';
import { screens } from './screens';
import { startPhone } from './startPhone';

/** Draws routes as phones show them. */

const usage = `npm run phones -- ROUTES [android] [ios] [options]

  ROUTES              names of routes, as Settings or 'Dish|Restaurant'; without one, all of them
  android, ios        the phone; without one, both
  --visitor           somebody who is not logged in; otherwise the member "robin"
  --language CODE     as ja; otherwise English
  --size WIDTHxHEIGHT in points, as 320x568; otherwise the size of a usual phone`;

const isSystem = (word: string): word is System => systems.includes(word as System);

function read() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      help: { type: 'boolean' },
      visitor: { type: 'boolean' },
      language: { type: 'string', default: 'en' },
      size: { type: 'string' },
    },
  });
  const [, width, height] = /^(\d+)x(\d+)$/.exec(values.size ?? '') ?? [];
  if (values.help || (values.size && !width)) throw new Error(usage);
  const names = positionals.filter((word) => !isSystem(word)).flatMap((word) => word.split(/[|,]/));
  const chosen = positionals.filter(isSystem);
  return {
    ...values,
    names,
    systems: chosen.length ? chosen : systems,
    size: width ? { width: Number(width), height: Number(height) } : {},
  };
}

async function main(): Promise<void> {
  const { names, systems: chosen, size, language, visitor } = read();
  const { address, sandbox, close } = await startServer({ port: 0 });
  const all = visitsTo(sandbox.world, address);
  const visits = names.length ? all.filter(({ id, name }) => names.includes(name) || names.includes(id)) : all;
  if (visits.length === 0) throw new Error(`No route has that name. There are:\n${all.map(({ id }) => id).join(' ')}`);

  const engine = await buildEngine();
  const drawer = await openDrawer();
  const member = { username: 'robin', token: sandbox.tokenOf('robin') };
  const draw = async (system: System) => {
    const folder = path.join(folderOf(system), 'pictures');
    mkdirSync(folder, { recursive: true });
    const screen = { ...screens[system], ...size };
    const phone = startPhone({
      bundle: await buildBundle(system),
      engine,
      sandbox: address,
      stored: { isSignUpSeen: 'true', language, ...(visitor ? {} : member) },
      language,
      screen,
    });
    for (const { id, name, params } of visits) {
      const page = path.join(folder, `${id}.html`);
      const { errors, faults } = await phone.ask({ open: { name, params }, picture: page });
      const picture = await drawer.draw(page, screen);
      const notes = [...errors, ...faults].map((note) => `\n    ${note}`);
      console.log(`${path.relative(root, picture)}${notes.join('')}`);
    }
    phone.close();
  };
  await Promise.all(chosen.map(draw));
  await drawer.close();
  await close();
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
