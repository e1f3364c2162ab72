import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { convertPriceToDollar } from '@/app/utils/format';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { OverallRating } from '@/components/OverallRating';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { DishRecord } from '@/state/records/dish';
import { referencedRecord } from '@/state/records/reference';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

interface Props {
  dish: DishRecord;
  /** Whether `dish` is the whole record, and not only what the pressed card knew. */
  isWhole: boolean;
}

/** The name, diet, price, restaurant and rating of a dish. */
export function DishInformation({ dish, isWhole }: Props) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const { name, isVerified = false, vegType, isActive, ratings, rating } = dish;
  const restaurants = (dish.restaurants ?? []).map(referencedRecord).filter((record) => record !== undefined);
  const [restaurant] = restaurants;
  const reviews = dish.reviews ?? dish.reviewsCount ?? 0;
  const price = convertPriceToDollar(restaurant?.price?.average);
  // If a whole record lacks `isActive`, the dish is gone. The record of a card may lack it for any dish.
  const isGone = isActive === undefined ? isWhole : !isActive;

  const navigateToRestaurant = () => {
    navigation.push('Restaurant', { restaurant, previousScreen: 'dish' });
    void sendEvent({
      event: EVENT_NAMES.restaurant.tapRestaurant,
      data: { screen_name: 'dish', restaurant_id: restaurant?._id },
    });
  };
  const navigateToMultipleLocations = () => {
    const header = t('multipleLocations.availableAt');
    navigation.push('MultipleLocations', { restaurants, header, previousScreen: 'dish' });
    void sendEvent({ event: 'dish_action_dish-see-all-locations-button-pressed' });
  };

  return (
    <View style={styles.block}>
      <CustomText accessibilityRole="header" style={styles.title}>
        {isVerified && (
          <>
            <FontAwesome aria-hidden color={COLORS.ocean.p100} name="check-circle" size={14} />
            {'\u00A0'}
          </>
        )}
        <CustomText style={styles.name}>{isVerified ? name : capitalizeString(name)}</CustomText>
      </CustomText>
      {Boolean(vegType || price) && (
        <CustomText style={[styles.diet, vegType === 'vegan' && styles.vegan]}>
          {vegType && t(`app.${vegType}`).toUpperCase()}
          {Boolean(price) && <CustomText style={styles.price}>{`\u00A0•\u00A0${price}`}</CustomText>}
        </CustomText>
      )}
      {restaurant && (
        <Pressable accessibilityRole="button" onPress={navigateToRestaurant} style={styles.restaurant}>
          <CustomText style={styles.restaurantName}>{restaurant.name}</CustomText>
          {Boolean(restaurant.formatted_address) && (
            <CustomText style={styles.address}>{restaurant.formatted_address}</CustomText>
          )}
        </Pressable>
      )}
      {isGone && <CustomText style={styles.gone}>{t('dish.notAvailable')}</CustomText>}
      {restaurant && (
        <Pressable accessibilityRole="button" onPress={navigateToMultipleLocations} style={styles.locations}>
          <CustomText style={styles.locationsText}>{t('multipleLocations.availableAt')}</CustomText>
          <ChevronRightIcon color={config.colors.omnivore} height={10} width={10} />
        </Pressable>
      )}
      {reviews > 0 && (
        <View style={styles.rating}>
          <OverallRating overall={ratings?.average ?? rating} size={20} />
          <CustomText style={styles.count}>{reviews}</CustomText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 16 },
  // Otherwise browsers make the title as wide as its longest word.
  title: { maxWidth: '100%', lineHeight: 26, textAlign: 'center' },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 20 },
  diet: { marginTop: 4, fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: config.colors.brand },
  vegan: { color: config.colors.vegan },
  price: { fontFamily: FONTS.Montserrat[400], color: COLORS.liquorice.p100 },
  restaurant: { maxWidth: '100%', minHeight: 44, justifyContent: 'center', marginTop: 4 },
  restaurantName: { fontFamily: FONTS.Montserrat[600], lineHeight: 20, textAlign: 'center' },
  address: { lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p80 },
  gone: { marginTop: 8, textAlign: 'center', color: config.colors.action },
  locations: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  locationsText: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], color: config.colors.omnivore },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { fontFamily: FONTS.Montserrat[600], fontSize: 16 },
});
