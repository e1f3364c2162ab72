/*
 * Puts a criterion's name in the left half of a row and its stars after it; a missing rating goes
 * on to `OverallRating` as undefined.
 */
import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { OverallRating } from '@/components/OverallRating';

interface Props {
  category: string;
  /** Whole stars. */
  rating?: number;
}

/** The stars for one criterion of a review. */
export const Rating = ({ category, rating }: Props) => (
  <View style={styles.row}>
    <CustomText style={styles.category}>{capitalizeString(category, false)}</CustomText>
    <OverallRating overall={rating} size={18} />
  </View>
);

/**
 * The fixed half width makes the stars of stacked rows start at the same place.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  category: { width: '50%', fontFamily: FONTS.Montserrat[600] },
});
