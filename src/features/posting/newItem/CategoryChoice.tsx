/*
 * Shows one category question in one of two states, which depend only on the `chosen` prop.
 * Without a choice it lists sorted options, and a press reports the category to the parent. With
 * one it shows that category and an edit button, which reports `undefined` so that the list
 * returns.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { sortAlphabetically } from '@/app/utils/lists';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import type { CategoryRecord } from '@/state/records/category';

import { FormQuestion } from './FormQuestion';

interface Props {
  /** The heading after something has been chosen. Until then, `question` is the heading. */
  title: string;
  question: string;
  options: readonly CategoryRecord[];
  /** Shown instead of options while there are none. */
  hint?: string;
  chosen?: CategoryRecord;
  /**
   * `undefined` withdraws the choice. The parent has to store it, as otherwise the edit button has
   * no effect.
   */
  onChoose: (category: CategoryRecord | undefined) => void;
}

interface RowProps {
  label: string;
  onPress: () => void;
}

/**
 * The whole row is the button here, whereas in `Selected` only the small edit button reacts to a
 * press.
 */
const Option = ({ label, onPress }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.dot} />
    <CustomText style={styles.label}>{label}</CustomText>
  </Pressable>
);

function Selected({ label, onPress }: RowProps) {
  const { t } = useTranslation('app');
  return (
    <View style={styles.row}>
      <View style={[styles.dot, styles.selectedDot]} />
      <CustomText style={styles.label}>{label}</CustomText>
      <Pressable accessibilityRole="button" hitSlop={8} onPress={onPress} style={styles.edit}>
        <CustomText style={styles.editLabel}>{t('edit')}</CustomText>
      </Pressable>
    </View>
  );
}

/** Lets people choose a category. After that, only the chosen one is shown, with a button to change it. */
export function CategoryChoice({ title, question, options, hint, chosen, onChoose }: Props) {
  const language = useAppSelector(selectDeviceLanguage);
  // Used for sorting as well as for display, so the order follows the device language and not the
  // stored titles.
  const labelOf = (category: CategoryRecord) => getCategoryLabel(category, language);

  // The early return leaves `options` unused, so a chosen category stays visible even if the
  // options no longer contain it.
  if (chosen) {
    return (
      <FormQuestion label={title}>
        <Selected label={capitalizeString(labelOf(chosen))} onPress={() => onChoose(undefined)} />
      </FormQuestion>
    );
  }
  // `sort` changes its array in place, and `options` is read-only and belongs to the parent, so a
  // copy is sorted. Labels are capitalized only when shown; sorting uses them as they come.
  return (
    <FormQuestion isOpen label={question}>
      {options.length === 0 && hint && <CustomText style={styles.hint}>{hint}</CustomText>}
      <View>
        {[...options]
          .sort((a, b) => sortAlphabetically(labelOf(a), labelOf(b)))
          .map((category) => (
            <Option key={category._id} label={capitalizeString(labelOf(category))} onPress={() => onChoose(category)} />
          ))}
      </View>
    </FormQuestion>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.liquorice.p30,
  },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.darkGrey },
  selectedDot: { backgroundColor: COLORS.omnivore },
  label: { flex: 1, fontSize: 16, lineHeight: 22, color: COLORS.black },
  edit: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: COLORS.liquorice.p60,
    borderRadius: 4,
  },
  editLabel: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
  hint: { lineHeight: 20, color: COLORS.liquorice.p80 },
});
