// Types, lint (with the borders between the layers), format, unit and screen tests.
import { bin, ensureInstalled, root, run, sideBySide } from './tasks.mjs';

// Jest uses the folder's path in patterns.
if (/[()[\]]/.test(root)) {
  console.error(`Tests cannot run in a folder with brackets in its name: ${root}`);
  process.exit(1);
}

await ensureInstalled();

// With these two options, Jest frees the memory of each test file. Otherwise, its processes grow, and take too long to
// end.
const jest = ['--expose-gc', bin('jest'), '--logHeapUsage'];

const chosen = process.argv.slice(2);
if (chosen.length) process.exit((await run(process.execPath, [...jest, ...chosen])).ok ? 0 : 1);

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
    args: ['.', '--check', '--log-level=warn', '--cache', '--cache-location=node_modules/.cache/prettier.json'],
  },
  {
    title: 'Tests',
    command: process.execPath,
    // Each test file leaks some memory. With two cores, one process would run them all, and run out of it.
    args: [...jest, '--silent', '--maxWorkers=75%', '--workerIdleMemoryLimit=1GB'],
  },
]);
