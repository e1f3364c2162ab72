import { withSellersCategories } from './sellersCategories';

test('a charity and the shop of the product mark what they sell', () => {
  expect(withSellersCategories(['fashion'], { username: 'robin' })).toEqual(['fashion']);
  expect(withSellersCategories(['fashion'], { username: 'zorvela-merch', partner: 'p' })).toEqual([
    'fashion',
    'npo',
    'zorvelaMerch',
  ]);
  expect(withSellersCategories(['npo'], { partner: 'p' })).toEqual(['npo']);
});
