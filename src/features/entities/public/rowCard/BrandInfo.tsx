/*
 * Shows a brand as a row with its name, its category and its numbers of products and reviews. The
 * whole row lies in an `ImpressionTarget`, which counts for `impressionScreen`, while a tap uses
 * the `screen` in the context; the two can differ in the explore screen. Where `canOpenPage`
 * refuses the context, the row gets no `onPress` and is not a button.
 */
import { capitalizeString } from '@/app/utils/text';
import { COPY } from '@/i18n/copy';
import { counted } from '@/i18n/joinWords';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectProductCategories } from '@/state/categories/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { BrandRecord } from '@/state/records/brand';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { pageOf } from './pageOf';
import { reviewsText } from './reviewsText';
import { Row, RowIcon, RowLine, RowText, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { canOpenPage, type RowContext, useOpenPage } from './rowTap';

interface Props extends RowContext {
  brand: BrandRecord;
  /** The screen that impressions count for. */
  impressionScreen?: string;
}

/**
 * `impressionScreen` is taken out here so that it does not end up in the context of the tap.
 */
export function BrandInfo({ brand, impressionScreen, ...context }: Props) {
  const openPage = useOpenPage(context);
  const language = useAppSelector(selectDeviceLanguage);
  const productCategories = useAppSelector(selectProductCategories);
  // The counts come in two shapes: a list `products` or a number `productsCount`, and `reviews` or
  // `reviewsCount`. Each one that is present gets its own text. The `in` checks ask for the key
  // and not for a value, so a count of 0 is shown too.
  const { _id, name, image, categories = [], category = '', products } = brand;
  const { app, brand: texts } = COPY[language];

  // The first of `categories` wins if the store knows it, and its label is in the device language.
  // Otherwise `category` is looked up in the texts, and without an entry there it is shown as it
  // stands.
  const known = getEntry(productCategories, categories[0] ?? '');
  const categoryText = known ? getCategoryLabel(known, language) : (getEntry(texts.categories, category) ?? category);
  // Singular for exactly 1: a list of one product gives `app.product`, while 0 and 2 give
  // `app.products`.
  const productsWord = (count?: number) => (count === 1 ? app.product : app.products);

  return (
    <ImpressionTarget itemId={_id} screen={impressionScreen} type={impressionTypes.brand}>
      <Row
        onPress={canOpenPage(context) ? () => openPage(pageOf.brand(brand, { ...context, section: '' })) : undefined}
        picture={<RowPicture image={image} placeholder="icon_brand_white" />}
      >
        <RowTitle numberOfLines={2}>{name}</RowTitle>
        <RowText>{capitalizeString(categoryText)}</RowText>
        <RowLine>
          <RowIcon name="tag" />
          {products && <RowText>{capitalizeString(counted(products.length, productsWord(products.length)))}</RowText>}
          {brand.productsCount != null && (
            <RowText>{counted(brand.productsCount, productsWord(brand.productsCount).toLowerCase())}</RowText>
          )}
          {'reviews' in brand && <RowText>{reviewsText(brand.reviews, app)}</RowText>}
          {'reviewsCount' in brand && <RowText>{reviewsText(brand.reviewsCount, app)}</RowText>}
        </RowLine>
      </Row>
    </ImpressionTarget>
  );
}
