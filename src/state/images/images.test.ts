/*
 * Checks how photo lists grow and fail, by sending whole request sequences through a store and
 * reading them back with the selectors. `pagesOf` builds the same four steps for a dish or a
 * product, and each test cuts them short or adds a failure.
 */
import type { ImageRecord } from '../records/image';
import { makeStore } from '../store';
import type { ImagesAction } from './reducer';
import { selectDishPhotoList, selectDishPhotos, selectProductPhotoList, selectProductPhotos } from './selectors';

/**
 * `to` is exclusive: `photos(4, 7)` gives i4, i5 and i6.
 */
const photos = (from: number, to: number): ImageRecord[] =>
  Array.from({ length: to - from }, (_, index) => ({ _id: `i${from + index}`, path: `/${from + index}.jpg` }));

function stateAfter(actions: ImagesAction[]) {
  const store = makeStore();
  actions.forEach(store.dispatch);
  return store.getState();
}

/**
 * The pages overlap on purpose: i4 ends the first and starts the second, so 5 + 3 photos received
 * must become 7 listed.
 */
const pagesOf = (subject: 'DISH' | 'PRODUCT'): ImagesAction[] => [
  { type: `FETCHING_IMAGES_${subject}`, _id: 'x' },
  { type: `RECEIVED_IMAGES_${subject}`, _id: 'x', data: photos(0, 5), totalCount: 7 },
  { type: `FETCHING_IMAGES_${subject}_MORE`, _id: 'x' },
  { type: `RECEIVED_IMAGES_${subject}_MORE`, _id: 'x', data: photos(4, 7) },
];

test('the photos of a dish load page by page, each photo once', () => {
  const first = stateAfter(pagesOf('DISH').slice(0, 2));
  // `skip` is the page size from the config, not the number of photos received, so this expects a
  // limit of 5.
  expect(selectDishPhotoList(first, 'x')).toMatchObject({ hasMore: true, skip: 5, totalCount: 7 });

  const state = stateAfter(pagesOf('DISH'));
  expect(selectDishPhotos(state, 'x')).toEqual(photos(0, 7));
  // `toBe` demands the very same array on a second call; a new one each time would make components
  // render again for nothing.
  expect(selectDishPhotos(state, 'x')).toBe(selectDishPhotos(state, 'x'));
  // `skip` moves by whole pages, 5 + 5 = 10, although only 7 photos exist.
  expect(selectDishPhotoList(state, 'x')).toMatchObject({ hasMore: false, skip: 10, totalCount: 7, hasFetched: true });
  expect(selectProductPhotos(state, 'x')).toEqual([]);
});

test('photos stay when their next page fails to load', () => {
  const dish = stateAfter([...pagesOf('DISH'), { type: 'ERROR_FETCHING_IMAGES_DISH_MORE', _id: 'x' }]);
  expect(selectDishPhotoList(dish, 'x')).toMatchObject({ error: true, skip: 10 });
  expect(selectDishPhotos(dish, 'x')).toEqual(photos(0, 7));

  const product = stateAfter([...pagesOf('PRODUCT'), { type: 'ERROR_FETCHING_IMAGES_PRODUCT_MORE', _id: 'x' }]);
  expect(selectProductPhotoList(product, 'x')).toMatchObject({ error: true, skip: 10 });
  expect(selectProductPhotos(product, 'x')).toEqual(photos(0, 7));
});
