/*
 * Checks that a partner adds `npo` and the shop's username adds `zorvelaMerch`, behind the chosen
 * categories and without doubling one already there.
 */
import { withSellersCategories } from './sellersCategories';

test('listings of a charity or of the app’s own shop get additional categories', () => {
  expect(withSellersCategories(['fashion'], { username: 'robin' })).toEqual(['fashion']);
  expect(withSellersCategories(['fashion'], { username: 'zorvela-merch', partner: 'p' })).toEqual([
    'fashion',
    'npo',
    'zorvelaMerch',
  ]);
  expect(withSellersCategories(['npo'], { partner: 'p' })).toEqual(['npo']);
});
