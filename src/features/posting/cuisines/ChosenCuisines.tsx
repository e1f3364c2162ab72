import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { useTranslation } from '@/i18n/i18n';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import type { CategoryRecord } from '@/state/records/category';

interface Props {
  cuisines: readonly CategoryRecord[];
  language: string;
  onRemove: (cuisine: CategoryRecord) => void;
}

/** The cuisines chosen so far. A press removes one. */
export function ChosenCuisines({ cuisines, language, onRemove }: Props) {
  const { t } = useTranslation();
  if (cuisines.length === 0) {
    return (
      <View style={styles.room}>
        <CustomText style={styles.none}>{t('cuisines.noSelected')}</CustomText>
      </View>
    );
  }
  return (
    <View style={styles.room}>
      <ScrollView
        contentContainerStyle={styles.pills}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
      >
        {cuisines.map((cuisine) => {
          const label = capitalizeString(getCategoryLabel(cuisine, language));
          return (
            <Pressable
              accessibilityLabel={`${t('app.delete')} ${label}`}
              accessibilityRole="button"
              hitSlop={4}
              key={cuisine._id}
              onPress={() => onRemove(cuisine)}
              style={styles.pill}
            >
              <CustomText style={styles.label}>{label}</CustomText>
              <CloseIcon color={COLORS.white} height={16} width={16} />
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // The same height with and without pills.
  room: { minHeight: 60, justifyContent: 'center' },
  none: { textAlign: 'center', color: COLORS.liquorice.p70 },
  pills: { alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  pill: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 18,
    backgroundColor: COLORS.tangerine.p100,
  },
  label: { color: COLORS.white },
});
