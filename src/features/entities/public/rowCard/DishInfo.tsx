/*
 * Shows a dish as a row with its name, its stars, and the restaurant and address where it is
 * served. Lines without data are left out, so a row may consist of the name alone. A verified name
 * is shown as it is written; any other is capitalized.
 */
import { capitalizeString } from '@/app/utils/text';
import { useTexts } from '@/i18n/useTexts';
import type { DishRecord } from '@/state/records/dish';
import { referencedRecord } from '@/state/records/reference';

import { addressText } from '../addressText';
import { pageOf } from './pageOf';
import { reviewsText } from './reviewsText';
import { CheckedTitle, Row, RowText } from './Row';
import { RowPicture } from './RowPicture';
import { canOpenPage, type RowContext, useOpenPage } from './rowTap';
import { StarLine } from './StarLine';

export function DishInfo({ dish, ...context }: RowContext & { dish: DishRecord }) {
  const openPage = useOpenPage(context);
  const { app, dish: texts } = useTexts();
  const { name, image, isVerified = false, ratings, reviews = 0 } = dish;
  // The name is that of the first restaurant, even if there are more. The address depends on the
  // number: with two restaurants it is the text for multiple locations, with one it is the address
  // of that one, and with none the line is left out.
  const restaurants = dish.restaurants ?? [];
  const restaurant = referencedRecord(restaurants[0]);
  const address = restaurants.length > 1 ? texts.multipleLocations : restaurant && addressText(restaurant);

  return (
    <Row
      onPress={canOpenPage(context) ? () => openPage(pageOf.dish(dish, context)) : undefined}
      picture={<RowPicture image={image} placeholder="icon_dish_white" />}
    >
      <CheckedTitle isChecked={isVerified}>{isVerified ? name : capitalizeString(name)}</CheckedTitle>
      {/* Here, "0 review" is in the singular as well. */}
      {ratings && <StarLine count={reviewsText(reviews, app, reviews <= 1)} stars={ratings.average} />}
      {restaurant?.name && <RowText>{restaurant.name}</RowText>}
      {address && <RowText>{address}</RowText>}
    </Row>
  );
}
