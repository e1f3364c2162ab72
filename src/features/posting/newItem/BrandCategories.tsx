/*
 * Draws categories as one bordered box of radio rows. It holds no choice itself: a press goes to
 * the parent through `onChoose`, and the row is marked once the parent passes that category back
 * as `chosen`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import type { CategoryRecord } from '@/state/records/category';

interface Props {
  categories: readonly CategoryRecord[];
  chosen?: CategoryRecord;
  onChoose: (category: CategoryRecord) => void;
}

export function BrandCategories({ categories, chosen, onChoose }: Props) {
  const language = useAppSelector(selectDeviceLanguage);
  return (
    <View accessibilityRole="radiogroup" style={styles.box}>
      {categories.map((category, index) => {
        // Ids are compared, not objects, so the mark survives if the store replaces its records.
        // Without a choice, no row matches.
        const isChosen = category._id === chosen?._id;
        return (
          <Pressable
            accessibilityRole="radio"
            aria-checked={isChosen}
            key={category._id}
            onPress={() => onChoose(category)}
            style={[styles.row, index > 0 && styles.line, isChosen && styles.chosen]}
            testID={category._id}
          >
            <CustomText style={[styles.label, isChosen && styles.chosenLabel]}>
              {capitalizeString(getCategoryLabel(category, language))}
            </CustomText>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * Rows after the first get `line`, so three categories have two dividers. `chosen` follows `row`
 * in the style array and so overrides its white background. `overflow` clips the rows to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: COLORS.liquorice.p50, borderRadius: 8, overflow: 'hidden' },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: COLORS.white,
  },
  line: { borderTopWidth: 1, borderTopColor: COLORS.liquorice.p40 },
  chosen: { backgroundColor: COLORS.darkGrey },
  label: { fontSize: 16, lineHeight: 22, color: COLORS.black },
  chosenLabel: { color: COLORS.white },
});
