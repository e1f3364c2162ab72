/** How many rows a list had before some of them were dropped. */
const sentLengths = new WeakMap<readonly unknown[], number>();

/** How many rows of a page the server has sent, including dropped ones. If the page was full, another may follow. */
export const sentLength = (page: readonly unknown[]): number => sentLengths.get(page) ?? page.length;

/** Drops rows from the array itself, since `sentLength` knows a page only by its array. */
export function filterInPlace(page: unknown[], isKept: (row: unknown) => boolean): void {
  const kept = page.filter(isKept);
  if (kept.length === page.length) return;
  sentLengths.set(page, sentLength(page));
  page.splice(0, page.length, ...kept);
}

/** Opening hours are lists in which the position is the day, and null means closed. Their nulls have to stay. */
const isOpeningHours = (list: readonly unknown[]) => list.some((row) => Array.isArray(row) || typeof row === 'number');

function clean(value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  if (Array.isArray(value)) {
    if (value.includes(null) && !isOpeningHours(value)) filterInPlace(value, (row) => row !== null);
    value.forEach(clean);
    return;
  }
  const fields = value as Record<string, unknown>;
  for (const name of Object.keys(fields)) {
    if (fields[name] === null) delete fields[name];
    else clean(fields[name]);
  }
}

/**
 * Removes null fields, since our records leave out fields without a value, and null rows, which the server sends in
 * place of records that it no longer finds. Changes the body itself. The `data` of a GraphQL answer stays null: it says
 * that the query has failed.
 */
export function withoutNulls<Body>(body: Body): Body {
  const hasFailed = Object(body).data === null;
  clean(body);
  return hasFailed ? Object.assign(Object(body), { data: null }) : body;
}
