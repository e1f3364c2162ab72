/*
 * Reads the photos of one dish or product from the store and offers a way to fetch the next ones.
 * The table of sources holds the selectors and the request for each type, so the hook itself is
 * the same for both.
 */
import { config } from '@/app/config';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import {
  selectDishPhotoList,
  selectDishPhotos,
  selectProductPhotoList,
  selectProductPhotos,
} from '@/state/images/selectors';

const sources = {
  dish: { selectList: selectDishPhotoList, select: selectDishPhotos, fetch: services.dishes.fetchDishImages },
  product: {
    selectList: selectProductPhotoList,
    select: selectProductPhotos,
    fetch: services.products.fetchProductImages,
  },
};

/** The photos that members took of a dish or a product, as far as they have been fetched. */
export function usePhotos(type: keyof typeof sources, _id: string) {
  const { selectList, select, fetch } = sources[type];
  const dispatch = useAppDispatch();
  const list = useAppSelector((state) => selectList(state, _id));
  const photos = useAppSelector((state) => select(state, _id));
  const { isLoading, hasMore = false, skip = 0 } = list;

  const fetchNext = () => {
    // Without a stored list hasMore is false, so this never fetches the first photos. It also
    // ignores calls during a fetch, which would ask for the same skip again.
    if (isLoading || !hasMore) return;
    void dispatch(fetch({ _id, skip, limit: config.imageFetchLimit, newSearch: false }));
  };
  return { list, photos, fetchNext };
}
