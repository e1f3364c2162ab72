/**
 * The phones' engine lacks region names and parts of the number formats. Loaded at once and before
 * any other module, because some ask for them while they load.
 */
if ('HermesInternal' in globalThis) {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import could not be left out
  require('./intlPolyfills');
}

export {};
