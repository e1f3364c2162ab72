/*
 * Shows a dish as a grid cell with its name, rating and place, and reports its impressions
 * together with its index in the grid. `useWhere` works out the lines about the place, and a press
 * opens the page of the dish.
 */
import { capitalizeString } from '@/app/utils/text';
import { useTranslation } from '@/i18n/i18n';
import type { DishRecord } from '@/state/records/dish';
import { referencedRecord } from '@/state/records/reference';
import { impressionTypes } from '@/tracking/impressions';
import { SignalImpressionTarget } from '@/tracking/SignalImpressionTarget';

import { addressText } from '../addressText';
import { pageOf } from '../rowCard/pageOf';
import { type RowContext, useOpenPage } from '../rowCard/rowTap';
import { Cell, CellLines, CellRating, CellText, CellTitle } from './Cell';

/** Where the dish is served. Nothing on the page of a restaurant, which already says so. */
function useWhere({ restaurants = [] }: DishRecord, screen: string): (string | undefined)[] {
  const { t } = useTranslation('dish');
  const restaurant = referencedRecord(restaurants[0]);
  // A dish with one restaurant gives its name and address. With several, such as Root and Leaf, it
  // gives "Root" and the text for multiple locations. If the record of a single restaurant is not
  // at hand, both entries are undefined and no line appears.
  if (screen === 'restaurant' || restaurants.length === 0) return [];
  return [restaurant?.name, restaurants.length > 1 ? t('multipleLocations') : restaurant && addressText(restaurant)];
}

export function DishInfo({ dish, ...context }: RowContext & { dish: DishRecord }) {
  const openPage = useOpenPage(context);
  const { _id, name, image, isVerified = false } = dish;
  const { screen, index } = context;
  // The average is used only if `rating` is null or undefined. A result of 0 hides the rating
  // line.
  const rating = dish.rating ?? dish.ratings?.average;
  const where = useWhere(dish, screen);

  // A verified name is shown exactly as stored; others are capitalized. The page opens with an
  // empty section, whatever section the card is in.
  return (
    <SignalImpressionTarget entityId={_id} entityType={impressionTypes.dish} payload={{ index }} screen={screen}>
      <Cell
        image={image}
        onPress={() => openPage(pageOf.dish(dish, { ...context, section: '' }))}
        placeholder="icon_dish_white"
      >
        <CellLines>
          <CellTitle isChecked={isVerified}>{isVerified ? name : capitalizeString(name)}</CellTitle>
          {Boolean(rating) && <CellRating count={dish.reviewsCount ?? dish.reviews ?? 0} stars={rating} />}
          {where.map((line, lineIndex) => line && <CellText key={lineIndex}>{line}</CellText>)}
        </CellLines>
      </Cell>
    </SignalImpressionTarget>
  );
}
