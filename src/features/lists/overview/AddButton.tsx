import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { cardWidth } from '@/features/entities/public/gridCard/cardWidth';

interface Props {
  text: string;
  onPress: () => void;
}

/** The tile for a new list, which looks like the lists beside it. */
export const AddButton = ({ text, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
  >
    <View style={styles.tile}>
      <FontAwesome
        accessibilityElementsHidden
        aria-hidden
        color={COLORS.liquorice.p70}
        name="plus"
        size={cardWidth / 2}
      />
    </View>
    <CustomText numberOfLines={2} style={styles.text}>
      {text}
    </CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  cell: { alignSelf: 'center', width: cardWidth, marginVertical: 6 },
  pressed: { opacity: 0.8 },
  tile: {
    width: cardWidth,
    height: cardWidth,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.liquorice.p30,
    borderRadius: 4,
  },
  text: { marginTop: 12, fontFamily: FONTS.Montserrat[600], lineHeight: 19, color: COLORS.liquorice.p100 },
});
