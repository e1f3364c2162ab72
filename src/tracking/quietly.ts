/** Tracking must never stop what it tracks: a service that fails misses this one call. */
export function quietly(track: () => void): void {
  try {
    track();
  } catch {
    // Nobody could do anything about it.
  }
}
