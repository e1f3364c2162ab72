/*
 * Checks through a new store for each case that `selectBrand` finds brands by either id, and that
 * reading a brand again does not lose what is known of it.
 */
import { makeStore } from '../store';
import type { BrandsAction } from './reducer';
import { selectBrand } from './selectors';

const nutcraft = { _id: 'b1', slugId: '12345678', name: 'Nutcraft' };

function brandAfter(actions: BrandsAction[], id = 'b1') {
  const store = makeStore();
  actions.forEach(store.dispatch);
  return selectBrand(store.getState(), id);
}

test('a brand that was opened from a link is found by its short id too', () => {
  const actions: BrandsAction[] = [
    { type: 'FETCHING_BRAND', _id: '12345678' },
    { type: 'RECEIVED_BRAND', data: nutcraft },
  ];
  // The request names the short id, but the record arrives under `b1`, so the lookup has to go by
  // way of the slug index.
  expect(brandAfter(actions, '12345678')).toEqual({ ...nutcraft, isLoading: false, error: false });
  // Plain objects inherit a `constructor`, which must not be taken for a brand.
  expect(brandAfter(actions, 'constructor')).toEqual({});
});

test('a known brand stays while it is read again, and when that fails', () => {
  // The update has to follow the receipt, which replaces the whole entry and would drop
  // `submittingOptionals`.
  const known: BrandsAction[] = [
    { type: 'RECEIVED_BRAND', data: nutcraft },
    { type: 'UPDATED_BRANDS', _id: 'b1', value: { submittingOptionals: true } },
    { type: 'FETCHING_BRAND', _id: 'b1' },
  ];
  expect(brandAfter(known)).toMatchObject({ name: 'Nutcraft', submittingOptionals: true, isLoading: true });
  const failed = brandAfter([...known, { type: 'ERROR_FETCHING_BRAND', _id: 'b1' }]);
  expect(failed).toMatchObject({ name: 'Nutcraft', isLoading: false, error: true });
});
