/*
 * Lets the viewer edit the name, headline, story, backdrop and photos of their store, and turns
 * everyone else away. The exported screen first checks who is looking and mounts the editor only
 * for the owner. The editor reads its values from `useStoreDraft` and sends typed text back
 * through `setText`, while the pictures are chosen through `handleGalleryPermissions`. Leaving
 * goes through `leaveScreen`, both after a successful save and on a back press.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { CustomModal } from '@/components/CustomModal';
import { FetchingData } from '@/components/FetchingData';
import { showFailure } from '@/components/flash/showFailure';
import { FormScroll } from '@/components/forms/FormScroll';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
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
import { displayModalAction } from '@/state/ui/reducer';
import { selectViewer, selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

import { useBackConfirmationHandle } from '../form/useBackConfirmationHandle';
import { StoreFormBackdrop } from './StoreFormBackdrop';
import { STORE_PHOTOS } from './storePhotos';
import { useStoreDraft } from './useStoreDraft';

/**
 * Applies to each text field separately, the one-line name as well as the story.
 */
const MAX_LENGTH = 1000;

function StoreEditor({ userId }: { userId: string }) {
  const { t } = useTranslation('profile.store.edit');
  const { t: app } = useTranslation('app');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { shown, hasChanges, isPartialSave, setText, save } = useStoreDraft(userId);

  // A successful save leaves the screen. After a failed one, the `CustomModal` below opens if this
  // screen still has the focus. If the member has moved on in the meantime, `showFailure` reports
  // it instead, since the modal is part of this screen.
  const [finish, isSaving] = useOnePress(async () => {
    dialogs.dismissKeyboard();
    if (await save()) leaveScreen(navigation);
    else if (navigation.isFocused()) dispatch(displayModalAction({ show: true }));
    else showFailure(t('error.title'));
  });
  // Members can leave during a save, unless a picture is still being uploaded, which is then not part of the save.
  useAskBeforeLeaving(hasChanges && (isPartialSave || !isSaving), useBackConfirmationHandle());
  // Shared by the arrow in the header and Android's back button. In React Native, a back handler
  // that returns true has dealt with the press, so the default action does not follow.
  const goBack = () => {
    leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(goBack);

  // Passing a `height` is what makes a field multiline: `story` passes 200 and gets a tall box
  // with its text at the top, while `name` and `headline` keep the 50 of `styles.input`. The
  // inputs show `shown`, not what was typed, so `setText` has to change the draft before a letter
  // stays visible.
  const field = (name: 'name' | 'headline' | 'story', placeholder: string, height?: number) => (
    <SharedTextInput
      accessibilityLabel={placeholder}
      autoCorrect={false}
      editable={!isSaving}
      maxLength={MAX_LENGTH}
      multiline={height !== undefined}
      onChangeText={(text) => setText(name, text)}
      placeholder={placeholder}
      style={[styles.input, height !== undefined && { minHeight: height, paddingVertical: 12 }]}
      textAlignVertical={height === undefined ? 'center' : 'top'}
      value={shown[name] ?? ''}
    />
  );
  // The button can be pressed without any changes, because `canProceed` is constant; `finish` then
  // still calls `save`.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        leftComponent={<HeaderBack onPressHandler={goBack} />}
        rightComponent={<NextButton canProceed handleNext={finish} isUploadingPost={isSaving} label={app('done')} />}
        title={t('title')}
      />
      <FormScroll>
        <StoreFormBackdrop uri={shown.backdrop ?? ''} />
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

/** Where a member sets up their own store. */
export function EditStoreForm({ navigation, route }: ScreenProps<'EditStoreForm'>) {
  const viewerId = useAppSelector(selectViewerId);
  const isViewerKnown = useAppSelector((state) => selectViewer(state).complete === true);
  // Without a `userId` in the route, the viewer's own store is meant.
  const { userId = viewerId } = route.params ?? {};
  // The key mounts a new editor when another member logs in, so that nothing held by the previous
  // editor carries over.
  if (viewerId && isViewerKnown && userId === viewerId) return <StoreEditor key={viewerId} userId={viewerId} />;
  // Once the viewer's data are complete, this point is reached only if the route names someone
  // else's store or there is no viewer id. Until then, the loading state shows.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} />
      <MemberOnly screen={screens.profile}>{isViewerKnown ? <UserNotFound /> : <FetchingData />}</MemberOnly>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  fields: { gap: 16, padding: 16, paddingBottom: 48 },
  input: { minHeight: 50, paddingHorizontal: 12, borderWidth: 1, borderRadius: 8, borderColor: COLORS.liquorice.p50 },
});
