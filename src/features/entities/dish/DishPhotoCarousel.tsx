import { config } from '@/app/config';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectDishPhotoList, selectDishPhotos } from '@/state/images/selectors';
import type { DishRecord } from '@/state/records/dish';

import { EntityPhoto } from '../photos/EntityPhoto';
import { PhotoCarousel } from '../photos/PhotoCarousel';

const drawPhoto = (path: string | undefined, width: number) => (
  <EntityPhoto path={path} placeholder="icon_dish_white" width={width} />
);

interface Props {
  dish: DishRecord;
  /** The dish is being read, and its first photos will be. */
  isAwaited: boolean;
}

export function DishPhotoCarousel({ dish: { _id, image }, isAwaited }: Props) {
  const dispatch = useAppDispatch();
  const list = useAppSelector((state) => selectDishPhotoList(state, _id));
  const photos = useAppSelector((state) => selectDishPhotos(state, _id));
  const fetchNext = (skip: number) =>
    dispatch(services.dishes.fetchDishImages({ _id, skip, limit: config.imageFetchLimit, newSearch: false }));

  return (
    <PhotoCarousel
      fetchNext={fetchNext}
      firstPath={typeof image === 'string' ? image : image?.path}
      isAwaited={isAwaited}
      list={list}
      photos={photos}
      renderPhoto={drawPhoto}
      screen="dish"
    />
  );
}
