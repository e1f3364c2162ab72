/*
 * Small helpers are checked in real use: as steps in a promise chain, as a wrapper around a fetch,
 * and on a nested state object.
 */
import { deepOmit, merge, rejectIfTrue, sideEffect } from './functional';

test('sideEffect, rejectIfTrue and merge work as steps of a promise chain', async () => {
  const seen: number[] = [];
  const chain = (value: number) =>
    Promise.resolve(value)
      .then(sideEffect((seenValue) => seen.push(seenValue)))
      .then(rejectIfTrue((tested) => tested > 1, 'too large'));
  await expect(chain(1)).resolves.toBe(1);
  await expect(chain(2)).rejects.toBe('too large');
  // The 2 is seen as well, because the side effect runs before the rejection.
  expect(seen).toEqual([1, 2]);

  const fetchName = async ({ id }: { id: number; name: string }) => ({ name: `number ${id}` });
  const ask = merge(
    fetchName,
    ({ name }) => ({ name: name.toUpperCase() }),
    (value) => ({ ...value, id: value.id + 1 }),
  );
  // The fetch gets id 2 from the last function, but its answer is merged into the original record,
  // which keeps id 1.
  await expect(ask({ id: 1, name: '' })).resolves.toEqual({ id: 1, name: 'NUMBER 2' });
});

test('deepOmit removes keys one level down, and changes nothing else', () => {
  const state = { user: { token: 'x', name: 'Jane', more: { token: 'y' } }, token: 'z', list: [1], none: null };
  expect(deepOmit(state, ['token'])).toEqual({
    user: { name: 'Jane', more: { token: 'y' } },
    token: 'z',
    list: [1],
    none: null,
  });
  // The input must stay untouched.
  expect(state.user.token).toBe('x');
});
