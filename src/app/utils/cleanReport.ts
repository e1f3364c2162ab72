type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const fieldOf = (value: unknown, name: string): unknown => (isObject(value) ? value[name] : undefined);

/**
 * Removes private data from the addresses in a text: their parameters, and the email address or user name that a
 * request has checked for availability.
 */
export const cleanAddresses = (text: string): string =>
  text
    .replace(/(\/auth\/check\/\w+\/)[^\s/?#"']+/g, '$1***')
    .replace(/\/query\/[^\s"']+/g, '/query/')
    .replace(/\?[^\s"'=?]+=[^\s"']*/g, '');

const cleanText = (value: unknown) => (typeof value === 'string' ? cleanAddresses(value) : undefined);

/** Whether a value is a request, an answer or a failed request, of any HTTP client. */
const isExchange = (value: object): boolean =>
  'headers' in value || 'isAxiosError' in value || typeof fieldOf(value, 'status') === 'number';

/** All that is reported of a request: no headers and, except for the answer's message, no bodies. */
function summaryOf(exchange: object) {
  const request = fieldOf(exchange, 'config') ?? exchange;
  const answer = fieldOf(exchange, 'response') ?? exchange;
  const ownMessage = exchange instanceof Error ? undefined : fieldOf(exchange, 'message');
  return {
    method: fieldOf(request, 'method'),
    url: cleanText(fieldOf(request, 'url') ?? fieldOf(exchange, 'responseURL')),
    status: fieldOf(answer, 'status'),
    message: cleanText(fieldOf(fieldOf(answer, 'data'), 'message') ?? ownMessage),
  };
}

/** A copy without the fields that HTTP clients add to their errors. */
function cleanError(error: Error): Error {
  const summary = isExchange(error) ? summaryOf(error) : undefined;
  const message = [cleanAddresses(error.message), summary?.method, summary?.url, summary?.message]
    .filter(Boolean)
    .join(' ');
  const copy = new Error(message);
  copy.name = error.name;
  copy.stack = error.stack?.replace(error.message, () => message);
  return copy;
}

function clean(value: unknown, done: Map<unknown, unknown>): unknown {
  if (typeof value === 'string') return cleanAddresses(value);
  if (!isObject(value)) return value;
  if (done.has(value)) return done.get(value);
  if (value instanceof Error) return cleanError(value);
  if (isExchange(value)) return summaryOf(value);
  const isPlain = Array.isArray(value) || [Object.prototype, null].includes(Object.getPrototypeOf(value));
  if (!isPlain) return value;
  const copy: Fields | unknown[] = Array.isArray(value) ? [] : {};
  done.set(value, copy);
  return Object.assign(
    copy,
    Object.fromEntries(Object.entries(value).map(([key, field]) => [key, clean(field, done)])),
  );
}

/**
 * Removes private data from an error, from its context or from a whole report before it leaves the phone. Of a request,
 * only its method, address and status and the answer's message remain: no headers, bodies or parameters.
 */
export const cleanReport = <Report>(report: Report): Report => clean(report, new Map()) as Report;
