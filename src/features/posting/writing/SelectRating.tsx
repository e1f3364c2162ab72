import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';

interface Props {
  /** What the stars are given for. */
  category: string;
  /** The translated name of the category. */
  display: string;
  /** The number of stars, or 0 if none have been given yet. */
  rating: number;
  updateRating: (rating: { category: string; value: number }) => void;
}

const { orange } = config.colors.post;

/** Five stars to choose from. */
export function SelectRating({ category, display, rating, updateRating }: Props) {
  const label = capitalizeString(display);
  return (
    <View accessibilityLabel={label} accessibilityRole="radiogroup" style={styles.row}>
      <CustomText style={styles.label}>{label}</CustomText>
      {[1, 2, 3, 4, 5].map((value) => (
        <Pressable
          accessibilityLabel={`${label}: ${value} / 5`}
          accessibilityRole="radio"
          aria-checked={value === rating}
          key={value}
          onPress={() => updateRating({ category, value })}
          style={styles.star}
          testID={`rating-${display}-${value}`}
        >
          <FontAwesome
            accessibilityLabel={`rating-icon-${value}`}
            color={rating >= value ? orange : config.colors.lightGrey}
            name="star"
            size={32}
          />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  label: { width: '40%', lineHeight: 20, color: COLORS.liquorice.p100 },
  // As wide as the star and the space after it.
  star: { width: 36, height: 44, justifyContent: 'center' },
});
