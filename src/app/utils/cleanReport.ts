type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const fieldOf = (value: unknown, name: string): unknown => (isObject(value) ? value[name] : undefined);

/**
 * Takes the parameters out of the addresses in a text, and the e-mail address or user name whose
 * availability was asked for.
 */
export const cleanAddresses = (text: string): string =>
  text
    .replace(/(\/auth\/check\/\w+\/)[^\s/?#"']+/g, '$1***')
    .replace(/\/query\/[^\s"']+/g, '/query/')
    .replace(/\?[^\s"'=?]+=[^\s"']*/g, '');

const cleanText = (value: unknown) => (typeof value === 'string' ? cleanAddresses(value) : undefined);

/** Requests, answers and failed requests, of whatever client. */
const isExchange = (value: object): boolean =>
  'headers' in value || 'isAxiosError' in value || typeof fieldOf(value, 'status') === 'number';

/** All that is told of a request: neither its headers nor what was sent and answered. */
function factsOf(exchange: object) {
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

/** A copy without the fields that clients hang onto their errors. */
function cleanError(error: Error): Error {
  const facts = isExchange(error) ? factsOf(error) : undefined;
  const message = [cleanAddresses(error.message), facts?.method, facts?.url, facts?.message].filter(Boolean).join(' ');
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
  if (isExchange(value)) return factsOf(value);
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
 * What may leave the phone of an error, of what is told with it, or of a whole event of a reporter:
 * of requests their method, address, status and the answer's message, never headers, bodies and parameters.
 */
export const cleanReport = <Report>(report: Report): Report => clean(report, new Map()) as Report;
