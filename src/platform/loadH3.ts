import type * as H3 from 'h3-js';

let library: typeof H3 | undefined;

/**
 * Loads the library of the H3 grid when it is first used, since it is large. Phones have a `TextDecoder`, but not for
 * UTF-16, which the library would ask for. So `TextDecoder` is hidden while the library loads, which then decodes texts
 * by itself.
 */
export function loadH3(): typeof H3 {
  if (library) return library;
  const decoder = Object.getOwnPropertyDescriptor(globalThis, 'TextDecoder');
  Object.defineProperty(globalThis, 'TextDecoder', { value: undefined, configurable: true });
  try {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would load it at start
    library = require('h3-js') as typeof H3;
    return library;
  } finally {
    if (decoder) Object.defineProperty(globalThis, 'TextDecoder', decoder);
  }
}
