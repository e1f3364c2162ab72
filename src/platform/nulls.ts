/** How many rows a list had before some were dropped. */
const sentRows = new WeakMap<readonly unknown[], number>();

/** A page that lacks a row is still a full one: further ones may follow it. */
export const sentLength = (page: readonly unknown[]): number => sentRows.get(page) ?? page.length;

/** Drops rows in place. */
export function keepRows(page: unknown[], isKept: (row: unknown) => boolean): void {
  const kept = page.filter(isKept);
  if (kept.length === page.length) return;
  sentRows.set(page, sentLength(page));
  page.splice(0, page.length, ...kept);
}

/** The hours of a week are lists of numbers: their places tell the day, and null says that it is closed. */
const countsByPlace = (list: readonly unknown[]) => list.some((row) => Array.isArray(row) || typeof row === 'number');

function clean(value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  if (Array.isArray(value)) {
    if (value.includes(null) && !countsByPlace(value)) keepRows(value, (row) => row !== null);
    value.forEach(clean);
    return;
  }
  const members = value as Record<string, unknown>;
  for (const name of Object.keys(members)) {
    if (members[name] === null) delete members[name];
    else clean(members[name]);
  }
}

/**
 * The server sends null where our records lack a member, and for rows that it no longer finds. What has just been read
 * is nobody else's yet, so it is changed in place. The `data` of a graph stays null: that is how it says that it failed.
 */
export function withoutNulls<Body>(body: Body): Body {
  const hasFailed = Object(body).data === null;
  clean(body);
  return hasFailed ? Object.assign(Object(body), { data: null }) : body;
}
