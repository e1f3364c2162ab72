/*
 * Checks that `useLibraryItems` lists no photo twice when the library changes between the first
 * page and the second.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { setLibrary } from '@/platform/photoLibrary.web';

import { useLibraryItems } from './useLibraryItems';

/** All with the same timestamp, as in a burst of photos. */
const photos = Array.from({ length: 60 }, (_, index) => ({
  type: 'image/jpeg',
  timestamp: 1,
  image: { uri: `photo-${index}`, width: 1, height: 1 },
}));

afterEach(() => setLibrary(undefined));

test('every photo is listed once, even if the library changes between two pages', async () => {
  setLibrary(photos);
  const { result } = renderHook(() => useLibraryItems({ assetType: 'All', version: undefined }));
  await waitFor(() => expect(result.current.items).toHaveLength(50));
  // Photos 49 and 40 to 48 are already listed, and 50 to 59 are new. The ten repeats must be
  // dropped, which leaves 50 + 10 = 60 photos in their first order.
  setLibrary([photos[49]!, ...photos.slice(40, 49), ...photos.slice(50)]);
  await act(() => result.current.loadMore());
  expect(result.current.items).toEqual(photos);
});
