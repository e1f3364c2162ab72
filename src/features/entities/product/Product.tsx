import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { productKind } from './productKind';
import { ProductReviews } from './ProductReviews';

/** A product, where to buy it, and what members say of it. */
export function Product({ route }: ScreenProps<'Product'>) {
  const { product: named, previousScreen } = route.params ?? {};
  return (
    <EntityPage kind={productKind} named={named} previousScreen={previousScreen}>
      {(product, page) => <ProductReviews key={product._id} page={page} product={product} />}
    </EntityPage>
  );
}
