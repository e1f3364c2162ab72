/*
 * Passes the product and previous screen of the route to EntityPage, and draws the reviews for the
 * record it gives back. Keying them by id starts their state afresh for another product.
 */
import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { productKind } from './productKind';
import { ProductReviews } from './ProductReviews';

/** The page of a product, with its shops and reviews. */
export function Product({ route }: ScreenProps<'Product'>) {
  const { product: routeRecord, previousScreen } = route.params ?? {};
  return (
    <EntityPage kind={productKind} previousScreen={previousScreen} routeRecord={routeRecord}>
      {(product, page) => <ProductReviews key={product._id} page={page} product={product} />}
    </EntityPage>
  );
}
