/*
 * Shows a product as a grid cell with name, rating, brand and category, leaving out the lines it
 * has no data for. The impression target receives the ids of the product and its brand together,
 * so one card can count for both.
 */
import { capitalizeString } from '@/app/utils/text';
import type { ProductRecord } from '@/state/records/product';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { isProductVerifiedAndVegan } from '../isProductVerifiedAndVegan';
import { pageOf } from '../rowCard/pageOf';
import { type RowContext, useOpenPage } from '../rowCard/rowTap';
import { useProductCategory } from '../useProductCategory';
import { Cell, CellLines, CellRating, CellText, CellTitle } from './Cell';

interface Props extends RowContext {
  product: ProductRecord;
  /** The screen that impressions count for. */
  impressionScreen?: string;
}

export function ProductInfo({ product, impressionScreen, ...context }: Props) {
  const openPage = useOpenPage(context);
  const category = useProductCategory(product);
  // `ratings` is tested as an object, so a product with an average of 0 still shows its rating
  // line, unlike a dish. A missing number of reviews is shown as 0.
  const { _id, name, image, ratings, reviews = 0, brand } = product;

  return (
    <ImpressionTarget
      isMultiTarget
      nestedEntitiesInfo={{ productId: _id, brandId: brand?._id }}
      screen={impressionScreen}
      type={impressionTypes.product}
    >
      <Cell image={image} onPress={() => openPage(pageOf.product(product, context))} placeholder="icon_product_white">
        <CellLines>
          <CellTitle isChecked={isProductVerifiedAndVegan(product)}>{capitalizeString(name)}</CellTitle>
          {ratings && <CellRating count={reviews} stars={ratings.average} />}
          {Boolean(brand?.name) && <CellText>{capitalizeString(brand?.name)}</CellText>}
          {Boolean(category) && <CellText>{capitalizeString(category)}</CellText>}
        </CellLines>
      </Cell>
    </ImpressionTarget>
  );
}
