/*
 * Shows the dish of a review with its address, a save button and a link to all its locations. The
 * card derives one location and a list of outlets from the dish and the optional restaurant, and
 * the press handlers pass these on to the next screen. The card context names the screen that the
 * card is on; without it, presses still navigate, but nothing is reported.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { cardEventData, screenName, useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { DishRecord } from '@/state/records/dish';
import { referencedRecord } from '@/state/records/reference';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { addressText } from './addressText';
import { EntityLink, EntityName } from './EntityName';
import { SaveButton } from './SaveButton';

interface Props {
  dish?: DishRecord;
  /** Where the reviewer ate it. */
  restaurant?: RestaurantRecord;
  reviewId?: string;
  /**
   * A repost shows the dish without the save button.
   */
  isRepost?: boolean;
}

/** The dish that a review is about, and where it is served. */
export function DishCard({ dish, restaurant, reviewId, isRepost = false }: Props) {
  const { t } = useTranslation('dish');
  const navigation = useAppNavigation();
  const cardContext = useCardContext();
  const { screen } = cardContext;
  // The defaults let the card render without a dish: there is no name and there are no outlets.
  // `isActive` has no default, so a dish whose state is unknown is shown as unavailable, too.
  const { _id, name = '', isVerified, isActive, restaurants = [] } = dish ?? {};
  // The restaurant given by the review wins over the dish's first one.
  const location = restaurant ?? referencedRecord(restaurants[0]);
  // References that yield no record are dropped, so this list can be shorter than `restaurants`.
  // The link to all locations counts these outlets, and appears from two on.
  const outlets = restaurants.map(referencedRecord).filter((outlet) => outlet !== undefined);
  // Empty parts are filtered out, so a missing name or address leaves no stray comma.
  const address = location && [location.name, addressText(location)].filter(Boolean).join(', ');

  const sendTap = (event: string, about: object) => {
    if (!screen) return;
    // The context's data is spread last, so it wins over a field of the same name.
    const data = { screen_name: screenName(screen), ...about, review_id: reviewId, ...cardEventData(cardContext) };
    void sendEvent({ event, data });
  };
  const navigateToDish = () => {
    sendTap(EVENT_NAMES.dish.tapDish, { dish_id: _id });
    navigation.push('Dish', { dish, previousScreen: screen });
  };
  const navigateToRestaurant = () => {
    navigation.push('Restaurant', { restaurant: location, previousScreen: screenName(screen) });
    sendTap(EVENT_NAMES.restaurant.tapRestaurant, { restaurant_id: location?._id });
  };
  const goToMultipleLocations = () => {
    navigation.push('MultipleLocations', { restaurants: outlets, header: name, previousScreen: screen });
    if (screen) void sendEvent({ event: 'restaurant_outlets-button-pressed' });
  };

  return (
    <>
      <View style={styles.row}>
        <View style={styles.words}>
          {name !== '' && (
            <EntityName isVerified={isVerified} onPress={navigateToDish}>
              {isVerified ? name : capitalizeString(name)}
            </EntityName>
          )}
          {restaurants.length > 0 && address && <EntityLink onPress={navigateToRestaurant}>{address}</EntityLink>}
        </View>
        {dish && !isRepost && <SaveButton record={dish} reviewId={reviewId} type="dish" />}
      </View>
      {isActive !== true && <CustomText style={styles.gone}>{t('notAvailable')}</CustomText>}
      {outlets.length > 1 && (
        <Pressable accessibilityRole="button" onPress={goToMultipleLocations} style={styles.locations}>
          <CustomText style={styles.locationsText}>{t('seeAllLocations')}</CustomText>
          <ChevronRightIcon height={12} width={12} />
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  words: { flex: 1 },
  gone: { marginTop: 8, textAlign: 'center' },
  locations: { minHeight: 36, alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 4 },
  locationsText: { flexShrink: 1, fontFamily: FONTS.Montserrat[600] },
});
