import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { productKind } from './productKind';
import { ProductReviews } from './ProductReviews';

/** The page of a product, with its shops and reviews. */
export function Product({ route }: ScreenProps<'Product'>) {
  const { product: named, previousScreen } = route.params ?? {};
  return (
    <EntityPage kind={productKind} named={named} previousScreen={previousScreen}>
      {(product, page) => <ProductReviews key={product._id} page={page} product={product} />}
    </EntityPage>
  );
}
