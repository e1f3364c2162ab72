/*
 * Asks for a name, makes a list with it and saves the item to that list. A press on the button
 * runs `create` inside `attempt`, so a second press during the request does nothing. The name is
 * checked first, and a problem goes to the field instead of the error modal. Making the list and
 * saving the item can fail separately, so the form remembers the name it last tried and can finish
 * the job on the next press.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FormScroll } from '@/components/forms/FormScroll';
import { Header } from '@/components/Header';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { dialogs } from '@/platform/dialogs';
import { collections } from '@/services/collections';
import { selectViewerCollections } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { findNameProblem } from '../findNameProblem';
import { ListNameField } from '../ListNameField';
import { CollectionItemPhoto } from './CollectionItemPhoto';
import { reportChange } from './savingEvents';
import { useSaveAttempt } from './useSaveAttempt';
import { useSavedItem } from './useSavedItem';

/** Makes a new list, and saves an item to it. */
export function CreateNewCollection({ navigation, route }: ScreenProps<'CreateNewCollection'>) {
  const { item: routeItem, type: givenType = 'dish', previousScreen } = route.params ?? {};
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // `useSavedItem` looks for the item under the name of its type, so a dish is handed over as `{
  // type: 'dish', dish: routeItem }`.
  const { type, item } = useSavedItem({ type: givenType, [givenType]: routeItem });
  const lists = useAppSelector(selectViewerCollections);
  const [name, setName] = useState('');
  // Holds the key of a text, not the text itself. It is cleared at the next change of the name, so
  // an old complaint does not stay beside a new name.
  const [problem, setProblem] = useState<TextKey>();
  /** The name of the last list that this form has tried to make. */
  const [triedName, setTriedName] = useState<string>();
  const { attempt, isSaving, errorModal } = useSaveAttempt();

  useEffect(() => void sendEvent({ event: EVENT_NAMES.collection.viewCreateCollection }), []);
  useAndroidBackButton(() => {
    void sendEvent({ event: EVENT_NAMES.navigation.closeModal, data: { screen_name: screens.addToCollection } });
    leaveScreen(navigation);
    return true;
  });

  const changeName = (next: string) => {
    setName(next);
    setProblem(undefined);
  };
  const create = () =>
    void attempt(async () => {
      // Suppose "Soup " is entered, the list "Soup" is made and saving the item fails. At the next
      // press `wanted` and `triedName` are both "Soup", so that list is used again. A "Soup" that
      // the viewer had before does not match, because `triedName` is still undefined at the first
      // press.
      const wanted = name.trim();
      // An earlier try may have made the list, but failed to save the item to it.
      const createdList = lists.find((list) => list.name === wanted && wanted === triedName);
      // The check is skipped for a list from an earlier try, since `lists` now contains that very
      // name.
      const newProblem = createdList ? undefined : findNameProblem(name, lists);
      setProblem(newProblem);
      // The field shows what is wrong. After `false`, an error would cover the form.
      if (newProblem) return true;
      // Set before the request, so that the name is remembered even if the request fails. A name
      // with a problem does not get this far.
      setTriedName(wanted);
      dialogs.dismissKeyboard();
      void sendEvent({ event: EVENT_NAMES.collection.createCollection });
      reportChange('save', { type, itemId: item._id, screen: screens.createCollection });
      // Both requests use the trimmed name. A retry adds the id of the existing list and `isFirst:
      // true`, as the item that failed to save would be its first.
      const saving = { item, type, name: wanted };
      if (createdList)
        return dispatch(collections.saveToCollection({ ...saving, collectionID: createdList._id, isFirst: true }));
      return dispatch(collections.createAndSaveToCollection(saving));
    });

  return (
    <SafeAreaView style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={previousScreen}
        screen="createCollection"
        title={t('collections.add')}
      />
      <FormScroll>
        <CollectionItemPhoto item={item} type={type} />
        <View style={styles.form}>
          <ListNameField
            isMultiline
            label={t('collections.createScreen.collectionName')}
            onChange={changeName}
            placeholder={t('collections.createScreen.collectionNamePlaceholder')}
            problem={problem}
            value={name}
          />
          <ModalActionButtonContainer
            active={name.trim() !== ''}
            isLoading={isSaving}
            label={t('collections.create')}
            onPress={create}
          />
        </View>
      </FormScroll>
      {errorModal}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  form: { padding: 16 },
});
