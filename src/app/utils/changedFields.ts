/** Nulls are dropped where records come in, and say no more than what is absent. */
const textOf = (value: unknown): string => JSON.stringify(value, (_, part: unknown) => part ?? undefined);

/** Whether two values say the same. Records that were read again are other objects, and hold nothing that JSON could not tell. */
export const isSame = (one: unknown, other: unknown): boolean =>
  one === other || (typeof one === 'object' && typeof other === 'object' && textOf(one) === textOf(other));

/** What was changed since `before`, field by field. An edit sends that and nothing else, so that it undoes nobody's work. */
export const changedFields = <Fields extends object>(before: Partial<Fields>, now: Fields): Partial<Fields> =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => !isSame(before[field as keyof Fields], value)),
  ) as Partial<Fields>;
