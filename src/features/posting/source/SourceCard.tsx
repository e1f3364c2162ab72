import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  name: string;
  nameLines: number;
  details?: string;
  onPress: () => void;
  testID?: string;
}

/** A restaurant or brand that is offered before anything is typed. */
export const SourceCard = ({ name, nameLines, details, onPress, testID }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    testID={testID}
  >
    <CustomText numberOfLines={nameLines} style={styles.name}>
      {name}
    </CustomText>
    <CustomText numberOfLines={2} style={styles.details}>
      {details}
    </CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { minHeight: 48, gap: 2, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: COLORS.liquorice.p40 },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 20, color: COLORS.liquorice.p100 },
  details: { fontSize: 12, lineHeight: 17, color: COLORS.liquorice.p80 },
});
