import type * as H3 from 'h3-js';

let grid: typeof H3 | undefined;

/**
 * Loads the library behind the grid when it is first used, since it is large. It would ask for a UTF-16 `TextDecoder`,
 * which phones lack. Where there is no `TextDecoder` at all, it decodes texts itself.
 */
export function openGrid(): typeof H3 {
  if (grid) return grid;
  const decoder = Object.getOwnPropertyDescriptor(globalThis, 'TextDecoder');
  Object.defineProperty(globalThis, 'TextDecoder', { value: undefined, configurable: true });
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would load it at start
    grid = require('h3-js') as typeof H3;
    return grid;
  } finally {
    if (decoder) Object.defineProperty(globalThis, 'TextDecoder', decoder);
  }
}
