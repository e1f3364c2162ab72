/*
 * Turns command-line words into pictures of the app's routes. The arguments are read first; then
 * the phones start, the names become visits, and a browser opens. Each chosen system gets a folder
 * and a phone of its own and goes through the visits in turn, asking for an HTML page, having the
 * browser draw it and printing the picture's path with any notes. The systems run side by side and
 * share the browser, so it is closed after all are done.
 */
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';

import { root } from '../tasks.mjs';
import { folderOf, type System, systems } from './buildBundle';
import { openBrowser } from './drawing/openBrowser';
import type { Step } from './native/finger';
import { visitsTo } from './routes';
import { screens } from './screens';
import { startPhones } from './startPhones';

/** Draws routes as phones show them. */

const usage = `npm run phones -- [ROUTES] [android] [ios] [options]

  ROUTES              such as Settings or 'Dish|Restaurant'; all routes by default
  android, ios        the phone; both by default
  --visitor           not logged in; the member "robin" by default
  --language CODE     such as ja; English by default
  --size WIDTHxHEIGHT in points, such as 320x568; a typical phone by default

  What to do before the picture is taken, in the given order:
  --press TEXT        presses what has this text, accessibility label or test id
  --type TEXT         types into the field that was pressed last, or the first one
  --scroll POINTS     scrolls the list down
  --wait SECONDS      waits
  --keyboard          opens the keyboard`;

/** The options for what a person does on the screen. */
const steps: Record<string, (value: string) => Step> = {
  // The keys must equal option names in `readArguments`, which looks up each typed option here;
  // one without an entry, such as `--size`, adds no step.
  press: (value) => ({ press: value }),
  type: (value) => ({ type: value }),
  scroll: (value) => ({ scroll: Number(value) }),
  wait: (value) => ({ wait: Number(value) }),
  keyboard: () => ({ keyboard: true }),
};

const isSystem = (word: string): word is System => systems.includes(word as System);

function readArguments() {
  // The tokens keep the order in which options were typed, while `values` groups them by name, so
  // `--press A --type B --press C` can be replayed in that order only from the tokens.
  const { values, positionals, tokens } = parseArgs({
    allowPositionals: true,
    tokens: true,
    options: {
      help: { type: 'boolean' },
      visitor: { type: 'boolean' },
      language: { type: 'string' },
      size: { type: 'string' },
      press: { type: 'string', multiple: true },
      type: { type: 'string', multiple: true },
      scroll: { type: 'string', multiple: true },
      wait: { type: 'string', multiple: true },
      keyboard: { type: 'boolean' },
    },
  });
  const [, width, height] = /^(\d+)x(\d+)$/.exec(values.size ?? '') ?? [];
  if (values.help || (values.size && !width)) throw new Error(usage);
  const chosen = positionals.filter(isSystem);
  return {
    names: positionals.filter((word) => !isSystem(word)).flatMap((word) => word.split(/[|,]/)),
    chosen: chosen.length ? chosen : systems,
    steps: tokens.flatMap((token) => (token.kind === 'option' ? (steps[token.name]?.(token.value ?? '') ?? []) : [])),
    isVisitor: values.visitor,
    language: values.language,
    size: width ? { width: Number(width), height: Number(height) } : undefined,
  };
}

async function main(): Promise<void> {
  const { names, chosen, steps, ...options } = readArguments();
  const phones = await startPhones();
  const visits = visitsTo(phones.sandbox.world, phones.address, names);
  const browser = await openBrowser();
  const draw = async (system: System) => {
    const folder = path.join(folderOf(system), 'pictures');
    mkdirSync(folder, { recursive: true });
    const phone = await phones.start(system, options);
    for (const { id, name, params, steps: before, from = { name, params } } of visits) {
      const page = path.join(folder, `${id}.html`);
      const order = { open: from, steps: [...(before ?? []), ...steps], picture: page };
      // A visit with steps of its own is asked of a new phone; the others share `phone`. Steps
      // from the command line do not matter for this choice.
      const { errors, faults, warnings } = await (before
        ? phones.askNewPhone(order, system, options)
        : phone.ask(order));
      // A size from the command line is spread last, so it wins over the same fields of the
      // system's screen.
      const picture = await browser.draw(page, { ...screens[system], ...options.size });
      const notes = [...errors, ...faults, ...warnings].map((note) => `\n    ${note}`);
      console.log(`${path.relative(root, picture)}${notes.join('')}`);
    }
    phone.close();
  };
  await Promise.all(chosen.map(draw));
  await browser.close();
  await phones.close();
}

// Help and a malformed size also arrive here, as errors whose message is the usage text.
main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
