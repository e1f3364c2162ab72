/*
 * Shows the viewer's lists that hold the item, and removes it from the one that is pressed. The
 * saved entries link the two: each has the id of a list and an id of its own, and the removal
 * needs both. Unlike a save, a removal does not wait for the answer: the request is sent, the
 * screen closes and the event is reported. `useSaveAttempt` is therefore not used here, and the
 * check for focus stops a second press instead.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen, tapBack } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { collections } from '@/services/collections';
import { selectSavedEntries } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CollectionRecord } from '@/state/records/collection';
import type { PictureReference } from '@/state/records/image';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

import { NothingHere } from '../NothingHere';
import { CollectionContainer } from '../overview/CollectionContainer';
import { useOwnLists } from '../overview/useOwnLists';
import { CloseButton } from './CloseButton';
import { CollectionItemPhoto } from './CollectionItemPhoto';
import { reportChange } from './savingEvents';
import { useSavedItem } from './useSavedItem';

const screen = screens.removeFromCollection;

/**
 * Compares two pictures by id or by path, and one match is enough. 'a.jpg' equals `{ _id: '7',
 * path: 'a.jpg' }`, because the paths match although one side has no id. Two missing pictures are
 * not the same, so an item without a picture does not count as the cover of a list without one.
 */
function isSamePicture(one?: PictureReference | null, other?: PictureReference | null): boolean {
  // A bare string becomes an object with a path, while null and undefined pass through to the
  // optional chaining below.
  const [a, b] = [one, other].map((picture) => (typeof picture === 'string' ? { path: picture } : picture));
  return Boolean((a?._id && a._id === b?._id) || (a?.path && a.path === b?.path));
}

/** Removes an item from one of the viewer's lists. */
export function RemoveFromCollection({ navigation, route }: ScreenProps<'RemoveFromCollection'>) {
  const { previousScreen } = route.params ?? {};
  const { t } = useTranslation('collections');
  const dispatch = useAppDispatch();
  const { type, item } = useSavedItem(route.params);
  const entries = useAppSelector((state) => selectSavedEntries(state, type, item._id));
  // Follows the order of the entries. An entry whose list is not in the store adds nothing:
  // entries for L2 and L9 with lists L1 and L2 give only L2.
  const list = useOwnLists((lists) =>
    entries.flatMap(({ collectionID }) => lists.find(({ _id }) => _id === collectionID) ?? []),
  );

  useEffect(() => {
    void sendEvent({ event: [screen, categories.navigation, events.navigation.reached({ screen })].join('_') });
  }, []);

  const close = () => tapBack(navigation, { screen: 'removeFromCollection', previousScreen });
  useAndroidBackButton(close);

  const remove = ({ _id: collectionID, name, image }: CollectionRecord) => {
    // The first of two quick presses has closed the screen.
    if (!navigation.isFocused()) return;
    // `collectionItemID` is the id of the entry that ties the item to this list, not the id of the
    // item. `isCoverImage` tells the service whether the list's cover is the picture of the item
    // that leaves it.
    void dispatch(
      collections.removeFromCollection({
        collectionID,
        collectionItemID: entries.find((entry) => entry.collectionID === collectionID)?._id,
        name,
        isCoverImage: isSamePicture(item.image, image),
        itemToRemove: item,
        type,
        previousScreen,
      }),
    );
    // Must come after the check for focus and the dispatch, because leaving is what makes a second
    // press return early.
    leaveScreen(navigation);
    reportChange('unsave', { type, itemId: item._id, screen, collectionID });
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header leftComponent={<CloseButton onPress={close} />} title={t('remove')} />
      <CollectionItemPhoto item={item} type={type} />
      <CollectionContainer
        choose={remove}
        empty={<NothingHere pictureSize={{ width: 300, height: 300 }} share={0.8} text={t('notFound')} />}
        list={list}
        screen="removeFromCollection"
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
