const flags = ['isLoading', 'isFetching'];

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/**
 * Clears all loading flags. The requests of a session end with it and are never answered, so a list or record that
 * still waited for one would never be requested again. Parts without such a flag stay the same object.
 */
export function withoutLoadingFlags<Part>(part: Part): Part {
  if (!isPlain(part)) return part;
  const changed = Object.entries(part).flatMap(([key, value]) => {
    const next = flags.includes(key) && value === true ? false : withoutLoadingFlags(value);
    return next === value ? [] : [[key, next]];
  });
  return changed.length > 0 ? { ...part, ...Object.fromEntries(changed) } : part;
}
