/** Globals of Node that phones have only if a library adds them. */
const nodeGlobals =
  'fetch Headers Request Response FormData Blob File URL URLSearchParams WebSocket navigator structuredClone AbortController ' +
  'AbortSignal Event EventTarget ReadableStream TextDecoder BroadcastChannel MessageChannel crypto DOMException performance';

/** Phones have little more of `Intl` than these. */
const intlOfPhones = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];

/** Removes the globals that phones lack. Code that needs one later has to keep it before. */
export function removeNodeGlobals(): void {
  for (const name of nodeGlobals.split(' ')) Reflect.deleteProperty(globalThis, name);
  for (const name of Object.getOwnPropertyNames(Intl)) {
    if (!intlOfPhones.includes(name)) Reflect.deleteProperty(Intl, name);
  }
  const NodeFormat = Intl.NumberFormat;
  function NumberFormat(locales?: string | string[], options: Intl.NumberFormatOptions = {}) {
    const { roundingPriority, ...known } = options as Intl.NumberFormatOptions & { roundingPriority?: string };
    return new NodeFormat(locales, known);
  }
  NumberFormat.prototype = NodeFormat.prototype;
  NumberFormat.supportedLocalesOf = NodeFormat.supportedLocalesOf;
  Object.defineProperty(Intl, 'NumberFormat', { value: NumberFormat, writable: true, configurable: true });
}
