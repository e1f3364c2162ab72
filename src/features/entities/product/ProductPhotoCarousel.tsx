/*
 * Collects what the store has on a product's photos, a request for more of them and a swipe event,
 * and passes these to PhotoCarousel as props.
 */
import { config } from '@/app/config';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectProductPhotoList, selectProductPhotos } from '@/state/images/selectors';
import type { ProductRecord } from '@/state/records/product';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { EntityPhoto } from '../photos/EntityPhoto';
import { PhotoCarousel } from '../photos/PhotoCarousel';

/**
 * Defined outside the component, so it stays the same function from one render to the next.
 */
const drawPhoto = (path: string | undefined, width: number) => (
  <EntityPhoto path={path} placeholder="icon_product_white" width={width} />
);

interface Props {
  product: ProductRecord;
  /** The product is being read, and its first photos will be. */
  isAwaited: boolean;
}

export function ProductPhotoCarousel({ product: { _id, image }, isAwaited }: Props) {
  const dispatch = useAppDispatch();
  const list = useAppSelector((state) => selectProductPhotoList(state, _id));
  const photos = useAppSelector((state) => selectProductPhotos(state, _id));
  // The caller says how many photos to skip. With newSearch false, the request continues the list
  // instead of starting a new one.
  const fetchNext = (skip: number) =>
    dispatch(services.products.fetchProductImages({ _id, skip, limit: config.imageFetchLimit, newSearch: false }));

  // Counts all photos of the product, including those not fetched yet.
  const sendSwipeImageEvent = () => {
    const about = { screen_name: 'product', entity_type: 'product', entity_id: _id };
    void sendEvent({ event: EVENT_NAMES.media.swipe, data: { ...about, media_count: list.totalCount } });
  };

  return (
    <PhotoCarousel
      fetchNext={fetchNext}
      firstPath={typeof image === 'string' ? image : image?.path}
      isAwaited={isAwaited}
      list={list}
      onPhoto={sendSwipeImageEvent}
      photos={photos}
      renderPhoto={drawPhoto}
      screen="product"
    />
  );
}
