import type { SandboxContext } from './viewer';

/** The values of a parameter that lists several. Without the parameter, there are none. */
export const listOf = (c: SandboxContext, name: string, separator = ','): string[] =>
  (c.req.query(name) ?? '').split(separator).filter(Boolean);

/** A number, or the other value when the parameter is absent, empty or no number. */
export function numberOf(c: SandboxContext, name: string, otherwise: number): number {
  const text = c.req.query(name);
  return text && Number.isFinite(Number(text)) ? Number(text) : otherwise;
}

export const isOn = (c: SandboxContext, name: string): boolean => c.req.query(name) === 'true';

/** One page of the rows, by `skip` and `limit` or by `page` (from 1) and `limit`. */
export function pageOf<Item>(c: SandboxContext, rows: readonly Item[], usualLimit = 20): Item[] {
  const limit = numberOf(c, 'limit', usualLimit);
  const skip = numberOf(c, 'skip', (numberOf(c, 'page', 1) - 1) * limit);
  return rows.slice(skip, skip + limit);
}

/** Leaves out what `excludeFields` names and, when `fields` names any, everything else. */
export function chosenFields<Answer extends object>(c: SandboxContext, answer: Answer): Partial<Answer> {
  const wanted = listOf(c, 'fields');
  const unwanted = listOf(c, 'excludeFields');
  return Object.fromEntries(
    Object.entries(answer).filter(([key]) => !unwanted.includes(key) && (wanted.length === 0 || wanted.includes(key))),
  ) as Partial<Answer>;
}
