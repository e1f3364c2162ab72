import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { ImageRecord } from '@/state/records/image';

import { fetchList } from './fetchList';

export interface PhotoPage {
  /** Of the dish or product. */
  _id: string;
  skip: number;
  limit: number;
  /** Starts the list anew. */
  newSearch: boolean;
}

interface Answer {
  data: ImageRecord[];
  totalCount: number;
}

/** The photos that members took of a dish or a product, the most liked ones first. */
export const fetchPhotos = (entity: 'dish' | 'product', { _id, skip, limit, newSearch }: PhotoPage) => {
  const order = { sort: 'likes', ascending: false };
  const query = toQuery({ [entity]: _id, ...order, skip, limit, totalCount: true, platform: device.os });
  return fetchList<Answer>({
    path: `${config.api.images}query/${query}`,
    list: `images.${entity}.${_id}`,
    stem: `IMAGES_${entity.toUpperCase()}${newSearch ? '' : '_MORE'}`,
    about: { _id },
    read: ({ data, totalCount }) => (newSearch ? { data, totalCount } : { data }),
  });
};

export const firstPhotos = (_id: string): PhotoPage => ({
  _id,
  skip: 0,
  limit: config.imageFetchLimit,
  newSearch: true,
});
