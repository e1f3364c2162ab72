const marks = ['isLoading', 'isFetching'];

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/**
 * Requests end with the log-in that they belong to, and nobody hears their answers. A list or record that
 * still waited for one would never be asked for again. What has no such mark stays the same object.
 */
export function withoutLoadingMarks<Part>(part: Part): Part {
  if (!isPlain(part)) return part;
  const changed = Object.entries(part).flatMap(([key, value]) => {
    const next = marks.includes(key) && value === true ? false : withoutLoadingMarks(value);
    return next === value ? [] : [[key, next]];
  });
  return changed.length > 0 ? { ...part, ...Object.fromEntries(changed) } : part;
}
