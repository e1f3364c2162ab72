import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { useTranslation } from '@/i18n/i18n';
import { selectCollectionDraft } from '@/state/collections/selectors';
import { useAppSelector } from '@/state/hooks';
import type { CollectionItemRecord } from '@/state/records/collection';

import { itemTexts } from '../itemTexts';

interface Props {
  entry: CollectionItemRecord;
  onChange: (note: string) => void;
}

/** The field for the owner's note on one entry of the list. */
export function NoteField({ entry, onChange }: Props) {
  const { t } = useTranslation('collections.editScreen');
  const draft = useAppSelector((state) => selectCollectionDraft(state, entry.collectionID).notes?.[entry._id]);
  return (
    <SharedTextInput
      accessibilityLabel={`${t('notePlaceholder')}: ${itemTexts(entry).name}`}
      multiline
      onChangeText={onChange}
      placeholder={t('notePlaceholder')}
      style={styles.input}
      value={draft ?? entry.note ?? ''}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 10,
    backgroundColor: COLORS.liquorice.p20,
    borderRadius: 8,
  },
});
