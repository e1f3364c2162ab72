import { BottomModal } from '@/components/BottomModal';
import { useRecordState } from '@/components/longList/useRecordState';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { selectIsSaved } from '@/state/collections/selectors';
import { useAppSelector } from '@/state/hooks';
import type { SavedEntityType } from '@/state/records/collection';

interface Options {
  type: SavedEntityType;
  record: { _id: string };
  screen: string;
  previousScreen?: string;
}

/**
 * Saves a record to one of the viewer's lists. If the record is saved already, `save` opens the menu `choice`, which
 * offers to add it to another list or to remove it.
 */
export function useSaveToList({ type, record, screen, previousScreen }: Options) {
  const { t, i18n } = useTranslation('collections');
  const navigation = useAppNavigation();
  const isSaved = useAppSelector((state) => selectIsSaved(state, type, record._id));
  const [isChoosing, setIsChoosing] = useRecordState(record._id, false);
  const saved = { [type]: record, type };

  const addToList = () => {
    setIsChoosing(false);
    navigation.navigate('AddToCollectionStack', { screen: 'AddToCollection', params: { ...saved, screen } });
  };
  const removeFromList = () => {
    setIsChoosing(false);
    navigation.navigate('RemoveFromCollection', { ...saved, previousScreen });
  };

  const choice = isChoosing && (
    <BottomModal
      closeModal={() => setIsChoosing(false)}
      language={i18n.language}
      options={[
        { label: t('addToAnother'), onPressAction: addToList },
        { label: t('remove'), onPressAction: removeFromList },
      ]}
      showCancel
      visible
    />
  );
  return { isSaved, choice, save: () => (isSaved ? setIsChoosing(true) : addToList()) };
}
