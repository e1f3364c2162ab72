// Runs an installed package's program, and installs the packages first if necessary.
import { bin, ensureInstalled, run } from './tasks.mjs';

await ensureInstalled();

const [name, ...args] = process.argv.slice(2);
process.exit((await run(bin(name), args)).ok ? 0 : 1);
