import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { CustomModal } from '@/components/CustomModal';
import { FetchingData } from '@/components/FetchingData';
import { showFailure } from '@/components/flash/showFailure';
import { FormScroll } from '@/components/forms/FormScroll';
import { useUnsaved } from '@/components/forms/useUnsaved';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { PILL_WIDTH } from '@/components/HeaderPill';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useOnePress } from '@/components/useOnePress';
import { MemberOnly } from '@/features/account/public/MemberOnly';
import { NextButton } from '@/features/posting/public/NextButton';
import { SelectedMedia } from '@/features/posting/public/SelectedMedia';
import { UserNotFound } from '@/features/profile/public/UserNotFound';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { dialogs } from '@/platform/dialogs';
import { handleGalleryPermissions } from '@/services/permissions/handleGalleryPermissions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';
import { setBackdropImage } from '@/state/storeFrontForm/storeFrontFormSlice';
import { displayModalAction } from '@/state/ui/reducer';
import { selectUser, selectViewer, selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { useBackConfirmationHandle } from '../form/useBackConfirmationHandle';
import { saveStore } from './saveStore';
import { StoreFormBackdrop } from './StoreFormBackdrop';
import { beginWithPhotos, selectSavablePhotos, STORE_PHOTOS } from './storePhotos';

const LIMIT = 1000;

const selectPhotoIds = ({ reviews }: RootState): string =>
  (reviews.storePhotos.images ?? []).map(({ _id, tempID }) => _id ?? tempID).join();

/** The photos and the backdrop have places of their own in the state: they are filled when the form opens. */
function useStoreDraft(userId: string) {
  const dispatch = useAppDispatch();
  const store = useAppSelector((state) => selectUser(state, userId).store);
  const [saved, setSaved] = useState(store ?? {});
  const { name = '', headline = '', story, images = [], backdrop = '' } = saved;
  const [begun, settle] = useUnsaved('store', { name, headline, story, images, backdrop });
  const [texts, setTexts] = useState({ name: begun.name, headline: begun.headline, story: begun.story });
  const path = useAppSelector((state) => state.storeFrontForm.backdrop.path);
  const photoIds = useAppSelector(selectPhotoIds);

  const begin = useEffectEvent(() => {
    dispatch(setBackdropImage(begun.backdrop));
    dispatch(beginWithPhotos(begun.images));
  });
  useEffect(() => begin(), []);

  const hasChanges =
    texts.name !== name ||
    texts.headline !== headline ||
    (texts.story ?? '') !== (story ?? '') ||
    path !== backdrop ||
    photoIds !== images.map(({ _id }) => _id).join();
  const end = (isSaved: boolean, written: typeof begun) => {
    settle(isSaved, written);
    if (!isSaved) return;
    // Whoever has gone to another tab comes back to a form without changes.
    setSaved(written);
    dispatch(beginWithPhotos(written.images));
  };
  return { texts, setTexts, backdrop: path, hasChanges, end };
}

function Editor({ userId }: { userId: string }) {
  const { t } = useTranslation('profile.store.edit');
  const { t: app } = useTranslation('app');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { texts, setTexts, backdrop, hasChanges, end } = useStoreDraft(userId);
  const images = useAppSelector(selectSavablePhotos, isSameList);

  const [save, isSaving] = useOnePress(async () => {
    dialogs.dismissKeyboard();
    const store = { ...texts, images, backdrop };
    const isSaved = await dispatch(saveStore(userId, store));
    end(isSaved, store);
    if (isSaved) leaveScreen(navigation);
    else if (navigation.isFocused()) dispatch(displayModalAction({ show: true }));
    else showFailure(t('error.title'));
  });
  useAskBeforeLeaving(hasChanges && !isSaving, useBackConfirmationHandle());
  const goBack = () => {
    leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(goBack);

  const field = (name: keyof typeof texts, placeholder: string, height?: number) => (
    <SharedTextInput
      accessibilityLabel={placeholder}
      autoCorrect={false}
      editable={!isSaving}
      maxLength={LIMIT}
      multiline={height !== undefined}
      onChangeText={(text) => setTexts((known) => ({ ...known, [name]: text }))}
      placeholder={placeholder}
      style={[styles.input, height !== undefined && { minHeight: height, paddingVertical: 12 }]}
      textAlignVertical={height === undefined ? 'center' : 'top'}
      value={texts[name] ?? ''}
    />
  );
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        leftComponent={<HeaderBack onPressHandler={goBack} />}
        rightComponent={<NextButton canProceed handleNext={save} isUploadingPost={isSaving} label={app('done')} />}
        rightWidth={PILL_WIDTH}
        title={t('title')}
      />
      <FormScroll>
        <StoreFormBackdrop uri={backdrop} />
        <View style={styles.fields}>
          {field('name', t('inputs.storeName'))}
          {field('headline', t('inputs.storyHeadline'))}
          {field('story', t('inputs.story'), 200)}
          <SelectedMedia
            handlePress={() => handleGalleryPermissions({ screen: ROUTE_NAMES.EDIT_STORE, type: STORE_PHOTOS })}
            type={STORE_PHOTOS}
          />
        </View>
      </FormScroll>
      <CustomModal body={t('error.body')} footer={t('error.footer')} title={t('error.title')} />
    </SafeAreaView>
  );
}

const isSameList = <Item,>(one: readonly Item[], other: readonly Item[]) =>
  one.length === other.length && one.every((item, place) => item === other[place]);

/** Where a member sets up their own store. */
export function EditStoreForm({ navigation, route }: ScreenProps<'EditStoreForm'>) {
  const viewerId = useAppSelector(selectViewerId);
  const isKnown = useAppSelector((state) => selectViewer(state).complete === true);
  const { userId = viewerId } = route.params ?? {};
  if (viewerId && isKnown && userId === viewerId) return <Editor key={viewerId} userId={viewerId} />;
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} />
      <MemberOnly screen={screens.profile}>{isKnown ? <UserNotFound /> : <FetchingData />}</MemberOnly>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  fields: { gap: 16, padding: 16, paddingBottom: 48 },
  input: { minHeight: 50, paddingHorizontal: 12, borderWidth: 1, borderRadius: 8, borderColor: COLORS.liquorice.p50 },
});
