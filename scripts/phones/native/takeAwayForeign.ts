/** What Node and browsers have, and phones only when a library brings it. */
const foreign =
  'fetch Headers Request Response FormData Blob File URL URLSearchParams WebSocket navigator structuredClone AbortController ' +
  'AbortSignal Event EventTarget ReadableStream TextDecoder BroadcastChannel MessageChannel crypto DOMException performance';

/** Of `Intl`, phones know little more than these. */
const intlOfPhones = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];

/** Leaves nothing that the app would look for in vain on a phone. Whoever needs it later keeps it before. */
export function takeAwayForeign(): void {
  for (const name of foreign.split(' ')) Reflect.deleteProperty(globalThis, name);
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
