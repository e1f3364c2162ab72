import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import type { CategoryRecord } from '@/state/records/category';

interface Props {
  cuisine: CategoryRecord;
  language: string;
  onPress: () => void;
}

export const CuisineRow = ({ cuisine, language, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <FontAwesome aria-hidden color={COLORS.liquorice.p60} name="cutlery" size={16} />
    <CustomText style={styles.label}>{capitalizeString(getCategoryLabel(cuisine, language))}</CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: 16 },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  label: { flex: 1, fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
});
