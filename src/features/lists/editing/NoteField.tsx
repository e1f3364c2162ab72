import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';
import { ownEntry } from '@/state/ownEntry';

interface Props {
  entryId: string;
  onChange: (note: string) => void;
}

/** What the owner says about one thing in the list. */
export function NoteField({ entryId, onChange }: Props) {
  const { t } = useTranslation('collections.editScreen');
  const note = useAppSelector(({ collectionItems }) => ownEntry(collectionItems.edit, entryId)?.note ?? '');
  return (
    <SharedTextInput
      accessibilityLabel={t('notePlaceholder')}
      multiline
      onChangeText={onChange}
      placeholder={t('notePlaceholder')}
      style={styles.input}
      value={note}
    />
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 44, paddingHorizontal: 12, paddingVertical: 10, backgroundColor: COLORS.liquorice.p20, borderRadius: 8 },
});
