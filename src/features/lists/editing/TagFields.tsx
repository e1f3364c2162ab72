import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { ActionButton } from '@/components/ActionButton';
import { CustomText } from '@/components/CustomText';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { LiveText } from '@/components/LiveText';
import { useTranslation } from '@/i18n/i18n';

import { hasRoom } from './withTags';

interface Props {
  tags: readonly string[];
  /** The text in the field for new tags. */
  tagInput: string;
  /** Whether to say that there can be no more tags. */
  exceededTags: boolean;
  setTagInput: (text: string) => void;
  addTag: () => void;
  removeTag: (tag: string) => void;
}

/** The words by which others find a list. */
export function TagFields({ tags, tagInput, exceededTags, setTagInput, addTag, removeTag }: Props) {
  const { t } = useTranslation();
  return (
    <View>
      <CustomText style={styles.label}>
        {t('collections.editScreen.tags')}{' '}
        <CustomText style={styles.explanation}>({t('collections.editScreen.tagExplanation')})</CustomText>
      </CustomText>
      {tags.length > 0 && (
        <View style={styles.chips}>
          {tags.map((tag) => (
            <Pressable
              accessibilityRole="button"
              hitSlop={4}
              key={tag}
              onPress={() => removeTag(tag)}
              style={styles.chip}
            >
              <CustomText style={styles.chipText}>{tag}</CustomText>
              <CloseIcon color={COLORS.white} height={14} width={14} />
            </Pressable>
          ))}
        </View>
      )}
      <View style={styles.row}>
        <SharedTextInput
          accessibilityLabel={t('collections.editScreen.tags')}
          autoCapitalize="none"
          multiline
          onChangeText={setTagInput}
          placeholder={t('collections.editScreen.tagPlaceholder')}
          style={styles.input}
          value={tagInput}
        />
        <ActionButton
          borderRadius={16}
          isActive={hasRoom(tags) && tagInput !== ''}
          label={t('app.add')}
          onPress={addTag}
          paddingHorizontal={16}
        />
      </View>
      {exceededTags && <LiveText style={styles.limit}>{t('collections.editScreen.tagLimit')}</LiveText>}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 8, fontFamily: FONTS.Montserrat[600] },
  explanation: { color: COLORS.liquorice.p70 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    paddingVertical: 6,
    backgroundColor: COLORS.blueberry.p75,
    borderRadius: 18,
  },
  chipText: { flexShrink: 1, color: COLORS.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  input: { flex: 1, minHeight: 48, padding: 12, borderColor: COLORS.liquorice.p50, borderRadius: 8, borderWidth: 1 },
  limit: { marginTop: 8, color: config.colors.action },
});
