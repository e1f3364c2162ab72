/*
 * Shows a restaurant as a pressable card with its name, a line of facts, its cuisines and its
 * address. The facts come from the record through a hook that turns the friendliness score into a
 * band, and the band into a text and a colour. A press opens the restaurant's page and reports the
 * tap if the card context names a screen. Parts without data, such as the cuisines or the address,
 * are left out.
 */
import { Pressable, StyleSheet } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { convertPriceToDollar, distanceBetweenTwoPoints, handleFriendlinessScore } from '@/app/utils/format';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { screenName, useCardContext } from '@/features/reviews/public/cardContext';
import { counted } from '@/i18n/joinWords';
import { useTexts } from '@/i18n/useTexts';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { calculateFriendliness } from './calculateFriendliness';
import { useCuisines } from './useCuisines';

const { vegan, brand, action, darkGrey } = config.colors;

/**
 * The keys must equal the bands that `handleFriendlinessScore` returns. A band without an entry
 * gets dark grey.
 */
const bandColors: Record<string, string> = { 'very friendly': vegan, friendly: brand, unfriendly: action };

interface Props {
  restaurant: RestaurantRecord;
  /** Shows the distance from `latitude` and `longitude`. */
  showDistance?: boolean;
  latitude?: number;
  longitude?: number;
}

/** The distance in whole metres. A coordinate of zero means that the position is unknown. */
function distanceText({ restaurant, latitude, longitude }: Props): string {
  // One missing coordinate on either side is enough to give an empty text, since no distance can
  // be computed.
  if (!latitude || !longitude || !restaurant.latitude || !restaurant.longitude) return '';
  const [lat2, lng2] = [restaurant.latitude, restaurant.longitude];
  // Rounds to the nearest metre, so 149.6 becomes "(150 m)".
  return `(${Math.round(distanceBetweenTwoPoints({ lat1: latitude, lng1: longitude, lat2, lng2 }))} m)`;
}

/** The restaurant's friendliness and number of reviews, or that it is closed, and its price level. */
function useFacts(restaurant: RestaurantRecord) {
  const { app, restaurant: texts } = useTexts();
  const { isClosed, dishReviews = 0, price } = restaurant;
  // The band is the key to both the text and the colour, so a new band needs an entry in the
  // friendliness texts. Without one, `toUpperCase` below would throw, even for a closed
  // restaurant, because the text is looked up before `isClosed` is checked.
  const band = handleFriendlinessScore(calculateFriendliness(restaurant));
  // With no reviews this is false and is filtered out below, together with its bullet. Exactly one
  // review takes the singular word.
  const reviews = dishReviews > 0 && counted(dishReviews, (dishReviews === 1 ? app.review : app.reviews).toLowerCase());
  const friendliness = app.friendliness[band as keyof typeof app.friendliness].toUpperCase();
  // Being closed replaces both the friendliness and the number of reviews, and its colour wins
  // over the band's. The price level stays.
  return {
    state: isClosed ? texts.closed : [friendliness, reviews].filter(Boolean).join(' • '),
    color: isClosed ? action : (bandColors[band] ?? darkGrey),
    price: convertPriceToDollar(price?.average),
  };
}

/** The restaurant that a review is about. Only old reviews are about a restaurant, not a dish or product. */
export function RestaurantCard(props: Props) {
  const { restaurant, showDistance = false } = props;
  const navigation = useAppNavigation();
  const { screen } = useCardContext();
  const { _id, name, categories, formatted_address } = restaurant;
  const { state, color, price } = useFacts(restaurant);
  const cuisines = useCuisines(categories);

  const navigateToRestaurant = () => {
    navigation.push('Restaurant', { restaurant, previousScreen: screen });
    // Outside a known screen the page still opens; only the report is skipped.
    if (!screen) return;
    const data = { screen_name: screenName(screen), restaurant_id: _id };
    void sendEvent({ event: EVENT_NAMES.restaurant.tapRestaurant, data });
  };

  return (
    <Pressable accessibilityRole="button" onPress={navigateToRestaurant} style={styles.box}>
      {Boolean(name) && (
        <CustomText numberOfLines={2} style={styles.name}>
          {name}
        </CustomText>
      )}
      <CustomText style={styles.line}>
        <CustomText style={[styles.state, { color }]}>{state}</CustomText>
        {price !== '' && ` • ${price}`}
        {showDistance && ` • ${distanceText(props)}`}
      </CustomText>
      {cuisines.length > 0 && (
        <CustomText numberOfLines={1} style={styles.line}>
          {capitalizeString(cuisines.join(' • '))}
        </CustomText>
      )}
      {Boolean(formatted_address) && (
        <CustomText numberOfLines={1} style={styles.line}>
          {formatted_address}
        </CustomText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { gap: 2, padding: 12, backgroundColor: COLORS.veryLightGrey, borderRadius: 4 },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  line: { fontSize: 12, lineHeight: 18 },
  state: { fontFamily: FONTS.Montserrat[600], fontSize: 12 },
});
