const newest = new Map<string, number>();

/**
 * Numbers the requests of one list. The answer tells whether the request is still the newest one:
 * an older answer must not replace what a newer question asked for.
 */
export function startRequest(list: string): () => boolean {
  const number = (newest.get(list) ?? 0) + 1;
  newest.set(list, number);
  return () => newest.get(list) === number;
}
