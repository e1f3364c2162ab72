// Types, lint (with the borders between the rooms), format, unit and screen tests.
import { bin, ensureInstalled, run, sideBySide } from './tasks.mjs';

await ensureInstalled();

const chosen = process.argv.slice(2);
if (chosen.length) process.exit((await run(bin('jest'), chosen)).ok ? 0 : 1);

await sideBySide([
  { title: 'Types', command: bin('tsc'), args: ['--noEmit'] },
  {
    title: 'Lint',
    command: bin('eslint'),
    args: ['.', '--max-warnings=0', '--cache', '--cache-location=node_modules/.cache/eslint/'],
  },
  {
    title: 'Format',
    command: bin('prettier'),
    args: ['.', '--check', '--log-level=warn', '--cache', '--cache-location=node_modules/.cache/prettier'],
  },
  { title: 'Tests', command: bin('jest'), args: ['--silent', '--maxWorkers=75%'] },
]);
