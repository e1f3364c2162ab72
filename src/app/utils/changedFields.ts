type Fields = Readonly<Record<string, unknown>>;

/** For comparing: null becomes undefined, and an amount of money, which is an object, becomes its JSON. */
const plain = (value: unknown): unknown =>
  (value as { toJSON?: () => unknown } | undefined)?.toJSON?.() ?? value ?? undefined;

/** Deep equality. Records that were read again are other objects, perhaps with their fields in another order. */
export function isSame(one: unknown, other: unknown): boolean {
  const [a, b] = [plain(one), plain(other)];
  if (a === b) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || Array.isArray(a) !== Array.isArray(b)) return false;
  const [fields, others] = [a, b] as [Fields, Fields];
  return (
    Object.keys(fields).every((name) => isSame(fields[name], others[name])) &&
    Object.keys(others).every((name) => name in fields || plain(others[name]) === undefined)
  );
}

export const changedFields = <Fields extends object>(before: Partial<Fields>, now: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => !isSame(before[field as keyof Fields], value)),
  ) as Partial<Fields>;
