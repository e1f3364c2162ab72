/*
 * Connects the shared entity page with what is special to brands: their kind and their list of
 * products.
 */
import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { brandKind } from './brandKind';
import { BrandProducts } from './BrandProducts';

/** The page of a brand, with its products. */
export function Brand({ route }: ScreenProps<'Brand'>) {
  // Without route params both values are undefined.
  const { brand: routeRecord, previousScreen } = route.params ?? {};
  // The key gives another brand a fresh component.
  return (
    <EntityPage kind={brandKind} previousScreen={previousScreen} routeRecord={routeRecord}>
      {(brand, page) => <BrandProducts brand={brand} key={brand._id} page={page} />}
    </EntityPage>
  );
}
