import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { brandKind } from './brandKind';
import { BrandProducts } from './BrandProducts';

/** A brand, and all that it makes. */
export function Brand({ route }: ScreenProps<'Brand'>) {
  const { brand: named, previousScreen } = route.params ?? {};
  return (
    <EntityPage kind={brandKind} named={named} previousScreen={previousScreen}>
      {(brand, page) => <BrandProducts brand={brand} key={brand._id} page={page} />}
    </EntityPage>
  );
}
