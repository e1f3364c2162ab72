/*
 * Sums up a restaurant in one line: average stars, number of reviews, price level and
 * friendliness. The score of the dishes decides first whether there is a line at all; the price
 * and the friendliness are added only after that.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { convertPriceToDollar, handleFriendlinessScore } from '@/app/utils/format';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { OverallRating } from '@/components/OverallRating';
import { useTexts } from '@/i18n/useTexts';
import type { RestaurantRecord } from '@/state/records/restaurant';

import { calculateFriendliness } from '../public/calculateFriendliness';
import { calculateRestaurantOverallScore } from '../public/calculateRestaurantOverallScore';

const { vegan, brand, action } = config.colors;

/**
 * The keys must match the words that handleFriendlinessScore returns. Any other word gets the dark
 * fallback colour below.
 */
const bandColors: Record<string, string> = { 'very friendly': vegan, friendly: brand, unfriendly: action };

/**
 * The spaces are non-breaking, so the dot stays with its neighbours when the text wraps.
 */
const separator = '\u00A0\u00A0•\u00A0\u00A0';

/** The stars of a place's dishes, its price level, and how friendly members find it to vegans. */
export function RatingLine({ restaurant }: { restaurant: RestaurantRecord }) {
  const { app, restaurant: texts } = useTexts();
  const { dishes, price } = restaurant;
  const { total, count } = calculateRestaurantOverallScore(dishes);
  // This also keeps the division below from having a count of 0. With a total of 9 and a count of
  // 2, the stars show 4.5.
  if (!total || !count) return <CustomText style={styles.noReviews}>{texts.noReviews}</CustomText>;

  // Without a price level, its separator is left out too, so two dots never stand side by side.
  const priceLevel = convertPriceToDollar(price?.average);
  // The band is used twice: for the colour, and as the key of the translated label.
  const band = handleFriendlinessScore(calculateFriendliness(restaurant));
  const color = bandColors[band] ?? COLORS.liquorice.p90;
  return (
    <View style={styles.line}>
      <OverallRating color={COLORS.tangerine.p100} overall={total / count} size={15} spacing={6} />
      <CustomText style={styles.text}>
        {count}
        {priceLevel && separator + priceLevel}
        {separator}
        <CustomText style={{ color }}>
          <FontAwesome aria-hidden color={color} name="leaf" size={14} />
          {`\u00A0${capitalizeString(app.friendliness[band as keyof typeof app.friendliness])}`}
        </CustomText>
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  text: { flexShrink: 1, marginLeft: 6, lineHeight: 20 },
  noReviews: { fontFamily: FONTS.Montserrat[600], lineHeight: 20 },
});
