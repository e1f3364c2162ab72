import { readdirSync } from 'node:fs';
import path from 'node:path';

import { startServer } from '../../sandbox/server';
import { bin, quietExpo, root, run } from '../tasks.mjs';

/**
 * Starts the app as both phones have it, with nothing but its native side played, and looks for what people see: the
 * posts of the feed, and the page that a link opens.
 */

const folder = path.join(root, 'dist/playedPhones');
const player = path.join(root, 'scripts/phones/playedPhone.mjs');

const starts = [
  { of: 'the feed', sees: 'Midnight shiitake ramen' },
  { of: 'a link', link: 'https://www.zorvela.example/hashtags/tempeh', sees: '#tempeh' },
];

async function main(): Promise<void> {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const options = ['--no-bytecode', '--no-minify', '--output-dir', folder];
  const built = await run(bin('expo'), ['export', ...platforms, ...options], { collect: true, env: quietExpo });
  if (!built.ok) throw new Error(built.output);

  const server = await startServer({ port: 0 });
  const outcomes = ['android', 'ios'].flatMap((system) => {
    const scripts = path.join(folder, '_expo/static/js', system);
    const bundle = path.join(scripts, readdirSync(scripts).find((name) => name.endsWith('.js')) ?? '');
    return starts.map(async ({ of, sees, link = '' }) => {
      const { ok, output } = await run(process.execPath, [player, bundle, server.address, sees, link], { collect: true });
      console.log(`${ok ? '✓' : '✗'} ${system}: ${of}${ok ? '' : `\n${output}`}`);
      return ok;
    });
  });
  const areGood = await Promise.all(outcomes);
  await server.close();
  if (areGood.includes(false)) process.exitCode = 1;
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
