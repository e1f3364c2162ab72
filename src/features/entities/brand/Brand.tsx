import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { brandKind } from './brandKind';
import { BrandProducts } from './BrandProducts';

/** The page of a brand, with its products. */
export function Brand({ route }: ScreenProps<'Brand'>) {
  const { brand: named, previousScreen } = route.params ?? {};
  return (
    <EntityPage kind={brandKind} named={named} previousScreen={previousScreen}>
      {(brand, page) => <BrandProducts brand={brand} key={brand._id} page={page} />}
    </EntityPage>
  );
}
