/*
 * Reads tables built by `withEntries` with ordinary object operations, to check that they behave
 * as read-only objects and that a newer table leaves the older one intact.
 */
import { type RecordTable, withEntries } from './recordTable';

const entry = (name: string) => ({ name });
type Named = RecordTable<ReturnType<typeof entry> | null>;

test('withEntries returns a new table that reads like an object, and does not change the old one', () => {
  const plain: Named = { a: entry('first') };
  const one = withEntries(plain, [['b', entry('second')]]);
  const two = withEntries(one, [
    ['a', null],
    ['c', entry('third')],
  ]);

  expect({ ...one }).toEqual({ a: entry('first'), b: entry('second') });
  expect(two).toEqual({ a: null, b: entry('second'), c: entry('third') });
  expect(Object.keys(two).sort()).toEqual(['a', 'b', 'c']);
  expect(two.b).toBe(one.b);
  // The null under `a` counts as an entry, since only undefined means that an id is absent.
  expect('a' in two && !('d' in two)).toBe(true);
  expect(plain).toEqual({ a: entry('first') });
});

test('a table has no properties but its entries, and cannot be written to', () => {
  // In a plain object, assigning to this key would set the prototype instead of adding an entry.
  const table = withEntries<{ name: string }>({}, [['__proto__', entry('an odd id')]]);
  expect(table.constructor).toBeUndefined();
  expect(Object.entries(table)).toEqual([['__proto__', entry('an odd id')]]);
  expect(() => Object.assign(table, { a: entry('new') })).toThrow(TypeError);
});
