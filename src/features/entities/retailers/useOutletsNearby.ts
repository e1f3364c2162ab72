import { recordIdOf } from '@/app/utils/slugs';
import { useGetRetailerOutletsQuery } from '@/services/entityQueries';
import { selectViewerCurrentPosition } from '@/services/location/selectors';
import { useAppSelector } from '@/state/hooks';

/** Shops that sell a product, the nearest to the reader first; nobody is asked while either is unknown. */
export function useOutletsNearby(slugId: string | number | undefined, limit: number) {
  const [lat, lng] = useAppSelector(selectViewerCurrentPosition);
  const slug = recordIdOf('product', { slugId });
  return useGetRetailerOutletsQuery({ slug: slug ?? '', limit, lat, lng }, { skip: !slug || !lat || !lng });
}
