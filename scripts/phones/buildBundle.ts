/*
 * Bundles the app for Android or iOS with Expo's command line. Bundle and assets share one folder
 * per system, which other scripts find through `folderOf`.
 */
import { mkdirSync } from 'node:fs';
import path from 'node:path';

import { bin, quietExpo, root, run } from '../tasks.mjs';

export type System = 'android' | 'ios';
export const systems: readonly System[] = ['android', 'ios'];

export const folderOf = (system: System): string => path.join(root, 'dist/simulated-phones', system);

/** Builds the bundle that phones run, and returns its path. */
export async function buildBundle(system: System): Promise<string> {
  const folder = folderOf(system);
  mkdirSync(folder, { recursive: true });
  const bundle = path.join(folder, 'app.bundle');
  const { ok, output } = await run(
    bin('expo'),
    [
      'export:embed',
      '--platform',
      system,
      '--dev',
      'false',
      '--minify',
      'false',
      '--entry-file',
      'scripts/phones/entry.ts',
      '--bundle-output',
      bundle,
      '--assets-dest',
      folder,
    ],
    { collect: true, env: quietExpo },
  );
  // The output was collected rather than printed, so it has to travel in the error, or the cause
  // of a failed build would be lost.
  if (!ok) throw new Error(output);
  return bundle;
}
