/** For promise chains: calls a function with the value, and passes the value on. */
export const sideEffect =
  <Value>(act: (value: Value) => unknown) =>
  (value: Value): Value => {
    act(value);
    return value;
  };

export const rejectIfTrue =
  <Value>(test: (value: Value) => unknown, reason: unknown) =>
  (value: Value): Value | Promise<never> =>
    test(value) ? Promise.reject(reason) : value;

const same = <Value>(value: Value): Value => value;

/** Makes a function that fetches something for a record, and merges the answer into the record. */
export const merge =
  <Value extends object, Answer extends object>(
    fetch: (value: Value) => Promise<Answer>,
    after: (answer: Answer) => Answer = same,
    before: (value: Value) => Value = same,
  ) =>
  async (value: Value): Promise<Value & Answer> => ({ ...value, ...after(await fetch(before(value))) });

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Drops the keys from the objects that `object` holds, but not from `object` itself. */
export const deepOmit = <Values extends object>(object: Values, keys: readonly string[]): Values => {
  const omit = (value: object) => Object.fromEntries(Object.entries(value).filter(([key]) => !keys.includes(key)));
  return Object.fromEntries(
    Object.entries(object).map(([key, value]) => [key, isRecord(value) ? omit(value) : value]),
  ) as Values;
};
