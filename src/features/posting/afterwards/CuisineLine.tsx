/*
 * Shows the chosen cuisines on one line that works as a button, or a prompt while there are none.
 * The names follow the device language, and the choice itself belongs to the parent, which passes
 * the cuisines and opens the picker.
 */
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { useTranslation } from '@/i18n/i18n';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import type { CategoryRecord } from '@/state/records/category';

interface Props {
  cuisines: readonly CategoryRecord[] | undefined;
  onPress: () => void;
}

/** The chosen cuisines. A press opens the picker. */
export function CuisineLine({ cuisines = [], onPress }: Props) {
  const { t } = useTranslation();
  const language = useAppSelector(selectDeviceLanguage);
  // Without cuisines there is nothing to join, so the `||` below falls through to the prompt. Two
  // cuisines give one text with a comma between their labels.
  const names = cuisines.map((cuisine) => getCategoryLabel(cuisine, language)).join(', ');
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.line} testID="pick-cuisines">
      <CustomText numberOfLines={1} style={styles.names}>
        {capitalizeString(names) || t('post.optionals.cuisines')}
      </CustomText>
      <ChevronRightIcon height={24} width={24} />
    </Pressable>
  );
}

/**
 * `flexShrink` lets a long row of names give way, and with `numberOfLines` it is cut off, so the
 * chevron keeps its place at the right.
 */
const styles = StyleSheet.create({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 12,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 8,
    borderWidth: 1,
  },
  names: { flexShrink: 1, fontSize: 16, color: COLORS.liquorice.p100 },
});
