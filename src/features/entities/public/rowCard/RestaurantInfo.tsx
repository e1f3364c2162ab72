/*
 * Shows a restaurant as a row with its name, cuisines, friendliness, price level and address.
 * Friendliness appears as three leaves that turn green one after the other. A closed restaurant
 * shows the word for it in place of the leaves and the number of dish reviews, but keeps its
 * price. Impressions count for `impressionScreen`, taps for the `screen` of the context.
 */
import { StyleSheet } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { convertPriceToDollar } from '@/app/utils/format';
import { capitalizeString } from '@/app/utils/text';
import { useTexts } from '@/i18n/useTexts';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { calculateFriendliness } from '../calculateFriendliness';
import { useCuisines } from '../useCuisines';
import { pageOf } from './pageOf';
import { reviewsText } from './reviewsText';
import { Row, RowIcon, RowLine, RowText, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { canOpenPage, type RowContext, useOpenPage } from './rowTap';

interface Props extends RowContext {
  restaurant: RestaurantRecord;
  /** The screen that impressions count for. */
  impressionScreen?: string;
}

/** From these percentages of friendliness on, the first, second and third leaf are green. */
const leaves = [0, 33, 67];

/**
 * As in the other tracked rows, `impressionScreen` is kept apart from the context that the tap
 * reports.
 */
export function RestaurantInfo({ restaurant, impressionScreen, ...context }: Props) {
  const openPage = useOpenPage(context);
  const { app, restaurant: texts } = useTexts();
  const { _id, name, image, categories, isClosed, price, formatted_address } = restaurant;
  // A list of names, joined with commas for the row; if it is empty, the line is left out.
  const cuisines = useCuisines(categories);
  // Compared with each threshold in `leaves`. At 50, the thresholds 0 and 33 are reached and 67 is
  // not, which gives two green leaves and a grey one. At 67 or more all three are green. At -1 not
  // even the threshold 0 is reached, so all three are grey. The value 0 has to be caught before
  // the comparison, since it would otherwise give one green leaf.
  const friendliness = calculateFriendliness(restaurant);
  // An empty text means that there is no price to show.
  const priceLevel = convertPriceToDollar(price?.average);

  return (
    <ImpressionTarget itemId={_id} screen={impressionScreen} type={impressionTypes.restaurant}>
      <Row
        onPress={canOpenPage(context) ? () => openPage(pageOf.restaurant(restaurant, context)) : undefined}
        picture={<RowPicture image={image} placeholder="icon_restaurant_white" />}
      >
        <RowTitle>{name}</RowTitle>
        {cuisines.length > 0 && <RowText>{capitalizeString(cuisines.join(', '))}</RowText>}
        <RowLine>
          {isClosed && <RowText style={styles.closed}>{texts.closed}</RowText>}
          {/* At -1 nobody has voted, which shows as grey leaves. At 0 all votes are "not friendly": there are no leaves. */}
          {!isClosed && friendliness !== 0 && (
            <>
              {leaves.map((threshold) => (
                <RowIcon
                  color={friendliness >= threshold ? COLORS.pesto.p100 : COLORS.liquorice.p50}
                  key={threshold}
                  name="leaf"
                  size={14}
                />
              ))}
              {'dishReviews' in restaurant && <RowText>{reviewsText(restaurant.dishReviews, app)}</RowText>}
            </>
          )}
          {priceLevel !== '' && <RowText style={styles.price}>{priceLevel}</RowText>}
        </RowLine>
        {formatted_address && <RowText>{formatted_address}</RowText>}
      </Row>
    </ImpressionTarget>
  );
}

const styles = StyleSheet.create({
  closed: { color: config.colors.action },
  price: { fontFamily: FONTS.Montserrat[600], color: COLORS.nooch.p100 },
});
