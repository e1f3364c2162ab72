/*
 * Shows a product as a row with its name, category, stars and brand. It accepts both full records,
 * which have `ratings` and `reviews`, and search hits, which have `rating` and `reviewsCount`;
 * each shape has its own line of stars. The row lies in an `ImpressionTarget` that receives the
 * ids of the product and of its brand, so seeing the row can count for both.
 */
import { capitalizeString } from '@/app/utils/text';
import { useTexts } from '@/i18n/useTexts';
import type { ProductRecord } from '@/state/records/product';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { isProductVerifiedAndVegan } from '../isProductVerifiedAndVegan';
import { useProductCategory } from '../useProductCategory';
import { pageOf } from './pageOf';
import { reviewsText } from './reviewsText';
import { CheckedTitle, Row, RowText } from './Row';
import { RowPicture } from './RowPicture';
import { canOpenPage, type RowContext, useOpenPage } from './rowTap';
import { StarLine } from './StarLine';

interface Props extends RowContext {
  product: ProductRecord;
  /** The screen that impressions count for. */
  impressionScreen?: string;
}

/**
 * The stars for the `rating` of a search hit, which is from 0 to 5. Only an exact half is shown as half a star. Anything
 * else is rounded down.
 */
const shownStars = (rating: number) => (Number.isInteger(rating * 2) ? rating : Math.floor(rating));

export function ProductInfo({ product, impressionScreen, ...context }: Props) {
  const openPage = useOpenPage(context);
  const { app } = useTexts();
  const category = useProductCategory(product);
  // A `rating` of 0 is treated like a missing one and gives no stars. For others `shownStars`
  // decides: 3.5 doubled is the whole number 7, so 3.5 stays, while 3.74 doubled is 7.48 and
  // becomes 3.
  const { _id, name, image, ratings, rating, brand } = product;
  // The id in the embedded brand comes first, then the product's own field. `pageOf.product`
  // follows the same rule, which keeps impressions and taps on the same brand.
  const brandId = brand?._id ?? product.brandId;

  return (
    <ImpressionTarget
      isMultiTarget
      nestedEntitiesInfo={{ productId: _id, brandId }}
      screen={impressionScreen}
      type={impressionTypes.product}
    >
      <Row
        onPress={canOpenPage(context) ? () => openPage(pageOf.product(product, context)) : undefined}
        picture={<RowPicture image={image} placeholder="icon_product_white" />}
      >
        <CheckedTitle isChecked={isProductVerifiedAndVegan(product)}>{capitalizeString(name)}</CheckedTitle>
        <RowText>{capitalizeString(category)}</RowText>
        {ratings && <StarLine count={reviewsText(product.reviews, app)} stars={ratings.average} />}
        {Boolean(rating) && <StarLine count={reviewsText(product.reviewsCount, app)} stars={shownStars(rating ?? 0)} />}
        <RowText>{capitalizeString(brand ? brand.name : product.brandName)}</RowText>
      </Row>
    </ImpressionTarget>
  );
}
