/*
 * A store that can be made to throw on every change shows that failed writes and deletions are
 * still read back, and that a later successful write replaces them.
 */
import { withMemory } from './withMemory';

test('what a store does not take counts all the same, until it takes something newer', () => {
  const taken = new Map([['username', 'robin']]);
  let isFull = true;
  const whereFree = (change: () => unknown) => {
    if (isFull) throw new Error('The phone is full');
    change();
  };
  const store = withMemory({
    get: (key) => taken.get(key),
    set: (key, value) => whereFree(() => taken.set(key, value)),
    delete: (key) => whereFree(() => taken.delete(key)),
  });
  const read = () => ['username', 'token'].map(store.get);

  store.set('token', 'new');
  store.delete('username');
  expect(read()).toEqual([undefined, 'new']);
  isFull = false;
  store.set('username', 'mayalim');
  store.delete('token');
  expect(read()).toEqual(['mayalim', undefined]);
  // Neither the failed 'token' nor the old name is left in the store itself.
  expect([...taken]).toEqual([['username', 'mayalim']]);
});
