export type QueryValue = string | number | boolean | null | undefined;

/** A query string in the order of the keys; an absent value is sent as "key=". */
export const toQuery = (parameters: Record<string, QueryValue>): string =>
  Object.entries(parameters)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(value ?? '')}`)
    .join('&');

/**
 * One segment of a request's path. Ids, slugs and names come from links too, so none of them may
 * lead to another path or carry a query of its own.
 */
export function pathSegment(value: string | number): string {
  const text = String(value);
  if (text === '.' || text === '..') throw new Error('A path segment cannot be a relative step');
  return encodeURIComponent(text);
}
