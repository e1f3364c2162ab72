/*
 * Shows an item above the viewer's lists that do not hold it, and saves it to the list that is
 * pressed. `useSavedItem` finds the item, its id selects the saved entries in the store, and these
 * entries decide which lists are left out. A press runs through `attempt`, which ignores further
 * presses until the save has ended and shows an error if it failed. The button for a new list only
 * passes the item and its type on to `CreateNewCollection`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { collections } from '@/services/collections';
import { selectSavedEntries } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CollectionRecord } from '@/state/records/collection';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { CollectionContainer } from '../overview/CollectionContainer';
import { sortLists } from '../overview/sortLists';
import { useOwnLists } from '../overview/useOwnLists';
import { CloseButton } from './CloseButton';
import { CollectionItemPhoto } from './CollectionItemPhoto';
import { reportChange } from './savingEvents';
import { useSaveAttempt } from './useSaveAttempt';
import { useSavedItem } from './useSavedItem';

/** Saves an item to one of the viewer's lists that do not contain it yet, or to a new list. */
export function AddToCollection({ navigation, route }: ScreenProps<'AddToCollection'>) {
  const { t } = useTranslation('collections');
  const dispatch = useAppDispatch();
  const { type, item } = useSavedItem(route.params);
  const entries = useAppSelector((state) => selectSavedEntries(state, type, item._id));
  const idsOfHoldingLists = entries.map(({ collectionID }) => collectionID);
  // Filters before it sorts. With lists A, B and C and an entry for B, only A and C are offered.
  // Because the entries come from the store, a list drops out as soon as the store has an entry
  // for it.
  const list = useOwnLists((lists) =>
    sortLists(
      lists.filter(({ _id = '' }) => !idsOfHoldingLists.includes(_id)),
      'date',
    ),
  );
  // Keeps its value after a save has ended, so it is passed on as `collectionAdding` only while
  // `isSaving` is true.
  const [chosen, setChosen] = useState<string>();
  const { attempt, isSaving, errorModal } = useSaveAttempt();

  // `void` makes the effect return undefined, since React would take a returned value for a
  // cleanup function.
  useEffect(() => void sendEvent({ event: EVENT_NAMES.collections.viewAddToCollection }), []);

  const close = () => {
    void sendEvent({ event: EVENT_NAMES.navigation.closeModal, data: { screen_name: screens.addToCollection } });
    leaveScreen(navigation);
    // In React Native's `BackHandler`, true means that the press has been dealt with.
    return true;
  };
  useAndroidBackButton(close);

  const save = ({ _id: collectionID, name, image }: CollectionRecord) =>
    void attempt(async () => {
      // Set inside `attempt`, so that a press that is ignored during a save cannot move the
      // progress mark to another list.
      setChosen(collectionID);
      // A list without a cover path counts as one that gets its first item.
      const isFirst = !image?.path;
      reportChange('save', { type, itemId: item._id, screen: screens.addToCollection, collectionID });
      const { screen } = route.params ?? {};
      const saving = { collectionID, item, type, name, isFirst, screen };
      const isSaved = await dispatch(collections.saveToCollection(saving));
      // Another phone may have deleted the list.
      if (!isSaved) list.fetchNext();
      // False makes `attempt` show the error, while the lists are being read again behind it.
      return isSaved;
    });
  const create = () => navigation.navigate('CreateNewCollection', { item, type, previousScreen: 'AddToCollection' });

  return (
    <SafeAreaView style={styles.screen}>
      <Header leftComponent={<CloseButton onPress={close} />} title={t('add')} />
      <CollectionItemPhoto item={item} type={type} />
      <CollectionContainer
        add={{ text: t('create'), onPress: create }}
        choose={save}
        collectionAdding={isSaving ? chosen : undefined}
        empty={null}
        list={list}
        screen="AddToCollection"
      />
      {errorModal}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
