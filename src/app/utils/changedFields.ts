type Fields = Readonly<Record<string, unknown>>;

/** Nulls are dropped where records come in, and say no more than what is absent. Nobody promises an order of fields. */
function plain(_: string, part: unknown): unknown {
  if (typeof part !== 'object' || part === null || Array.isArray(part)) return part ?? undefined;
  const names = Object.keys(part).sort();
  return Object.fromEntries(names.map((name) => [name, (part as Fields)[name]]));
}

const textOf = (value: unknown): string => JSON.stringify(value, plain);

/** Whether two values say the same. Records that were read again are other objects, and hold nothing that JSON could not tell. */
export const isSame = (one: unknown, other: unknown): boolean =>
  one === other || (typeof one === 'object' && typeof other === 'object' && textOf(one) === textOf(other));

/** What was changed since `before`, field by field. */
export const changedFields = <Fields extends object>(before: Partial<Fields>, now: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => !isSame(before[field as keyof Fields], value)),
  ) as Partial<Fields>;
