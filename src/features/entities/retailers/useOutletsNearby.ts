import { recordIdOf } from '@/app/utils/slugs';
import { useGetRetailerOutletsQuery } from '@/services/entityQueries';
import { selectViewerCurrentPosition } from '@/services/location/selectors';
import { useAppSelector } from '@/state/hooks';

/** Shops that sell a product, the nearest to the reader first; nobody is asked while either is unknown. */
export function useOutletsNearby(slugId: string | number | undefined, limit: number) {
  const [lat, lng] = useAppSelector(selectViewerCurrentPosition);
  const isLocated = useAppSelector((state) => state.location.country.fetched);
  const slug = recordIdOf('product', { slugId });
  const hasPlace = Boolean(lat && lng);
  const outlets = useGetRetailerOutletsQuery({ slug: slug ?? '', limit, lat, lng }, { skip: !slug || !hasPlace });
  // Whoever comes from a link is still being looked for.
  const isAwaited = !outlets.data && (outlets.isFetching || Boolean(slug && !hasPlace && !isLocated));
  return { ...outlets, isAwaited };
}
