import { useEffect, useEffectEvent } from 'react';

import { isNotFound } from '@/api/errors';
import { recordIdOf } from '@/app/utils/slugs';
import { useGetRetailerOutletsQuery } from '@/services/entityQueries';
import { locationLookup } from '@/services/location/lookup';
import { selectViewerCurrentPosition } from '@/services/location/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

/**
 * The shops that sell a product, the nearest to the viewer first. No request is sent until the viewer's position is
 * known.
 */
export function useOutletsNearby(slugId: string | number | undefined, limit: number) {
  const dispatch = useAppDispatch();
  const [lat, lng] = useAppSelector(selectViewerCurrentPosition);
  // When a link has opened the app, the viewer's position may still be on its way.
  const isLocating = useAppSelector(({ location: { country } }) => country.isLoading || !country.fetched);
  const slug = recordIdOf('product', { slugId });
  const hasPosition = Boolean(lat && lng);
  const outlets = useGetRetailerOutletsQuery({ slug: slug ?? '', limit, lat, lng }, { skip: !slug || !hasPosition });

  const needsPosition = slug !== undefined && !hasPosition;
  const locate = useEffectEvent(() => {
    if (needsPosition) void dispatch(locationLookup());
  });
  useEffect(() => locate(), []);

  const { data, error, isFetching } = outlets;
  return {
    outlets: data ?? [],
    isAwaited: !data && (isFetching || (needsPosition && isLocating)),
    hasFailed: needsPosition ? !isLocating : Boolean(error) && !isNotFound(error),
    retry: () => void (needsPosition ? dispatch(locationLookup()) : outlets.refetch()),
  };
}
