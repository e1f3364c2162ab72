/*
 * Draws the media picker and ties its hooks and child components together. The draft of the entity
 * type, read from the store, is the shared state: its images fill the strip of selected media,
 * mark grid tiles as chosen and can hide the header's back button. A tap in the grid or on the
 * strip goes to the selection hook, and while that holds a pending video, a preview or a
 * fullscreen player is mounted here. The header's done button ends in `finish`, while going back
 * ends in `leave`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { detectMediaProvider } from '@/app/utils/mediaSources';
import { Header } from '@/components/Header';
import { ChevronLeftIcon } from '@/components/icons/ChevronLeftIcon';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { selectPostByEntityType } from '@/services/media/mediaDraft';
import { isVideo } from '@/services/media/mediaKinds';
import { handleCameraPress } from '@/services/permissions/handleCameraPress';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { DraftImage } from '@/state/reviews/media';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { AddPhotosRightHeader } from './AddPhotosRightHeader';
import { AlbumListModal } from './AlbumListModal';
import { AlbumRow } from './AlbumRow';
import { removePhoto } from './draftMedia';
import { isWholeLibrary, wholeLibraryTitle } from './libraryAlbums';
import { PhotoGrid } from './PhotoGrid';
import { SelectedPhotos } from './SelectedPhotos';
import { useLeavingPicker } from './useLeavingPicker';
import { useLibraryItems } from './useLibraryItems';
import { useMediaSelection } from './useMediaSelection';
import { VideoFullscreenOnly } from './VideoFullscreenOnly';
import { VideoPreviewModal } from './VideoPreviewModal';

const events = EVENT_NAMES.media;

/** If the picker leads to one of these, it hides its back button as soon as something is chosen. */
const screensThatHideBack: unknown[] = [
  ROUTE_NAMES.EDIT_REVIEW_MODAL,
  ROUTE_NAMES.REVIEW_HUB,
  ROUTE_NAMES.GENERAL_POST,
];

/** A video that was uploaded before, in the form of a library item. */
const uploadedVideo = (media: DraftImage) => ({
  type: 'video',
  timestamp: 0,
  image: { width: 0, height: 0, ...media, ...detectMediaProvider(media) },
});

/** Picks photos and videos from the phone's library, for a post or for the profile. */
export function AddPhotos({ navigation, route }: ScreenProps<'AddPhotos'>) {
  // Without route params the screen works on the 'post' draft, and `screen` and `nextScreen` stay
  // undefined.
  const { entityType = 'post', screen, nextScreen } = route.params ?? {};
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  const draft = useAppSelector(selectPostByEntityType(entityType));
  // The empty defaults let the code below use `length`, `find` and `map` on a draft that has no
  // lists yet.
  const { images = [], imagesNodes = [], cameraPhoto } = draft;

  /** The title of an album. Undefined for the whole library, whose name depends on the language. */
  const [chosenAlbum, setChosenAlbum] = useState<string>();
  // Derived on every render instead of stored, so the shown name follows a change of language.
  // With `chosenAlbum` undefined it is the translated library title; after "Holiday" is chosen it
  // is "Holiday".
  const album = chosenAlbum ?? wholeLibraryTitle(t);
  const [isChoosingAlbum, setIsChoosingAlbum] = useState(false);
  // Gets `chosenAlbum`, not `album`: the whole library must arrive as undefined, since its
  // translated title is not the name of an album.
  const library = useLibraryItems({
    assetType: entityType === 'general' ? 'All' : 'Photos',
    album: chosenAlbum,
    version: cameraPhoto?.tempID,
  });

  // The event is sent without waiting for it, so tracking holds up no press. Keys in `data` are
  // spread last and would replace `screen_name`.
  const track = (event: string, data = {}) => void sendEvent({ event, data: { screen_name: screen, ...data } });

  const { finish, leave } = useLeavingPicker({ navigation, entityType, screen, nextScreen });
  const selection = useMediaSelection({ entityType, screen, album, leave });
  // Decides which player is mounted below: `isReEdit` false gives the preview with a confirm step,
  // true gives the fullscreen player that can only be closed, and no pending video gives neither.
  const { pendingVideo } = selection;
  // Goes back one layer at a time: with a video open, the first press closes only the video and
  // the next one leaves the picker. The result true tells Android's back handling that the press
  // was dealt with; the header button ignores it.
  const handleBack = () => {
    if (pendingVideo) selection.closeVideo();
    else leave();
    return true;
  };
  useAndroidBackButton(handleBack);

  // As an effect event it reads the current props without being a dependency, so the empty list
  // below keeps the view event to the mount.
  const trackView = useEffectEvent(() => track(events.viewSelectMedia, entityType === 'post' ? { step: 'media' } : {}));
  useEffect(() => trackView(), []);

  /** Crops a chosen photo again, or plays a chosen video. */
  const reEditSelectedMedia = (media: DraftImage) => {
    // The library item with the same uri comes first. Only a video without such an item is rebuilt
    // from the draft; a photo without one gives undefined.
    const item =
      imagesNodes.find(({ image }) => image.uri === media.imageFileUri) ??
      (isVideo(media) ? uploadedVideo(media) : undefined);
    // `isReEdit` travels with the selection, so that a video opened from the strip is played and
    // not offered for confirmation again. Without an item there is nothing to open, and only the
    // tap is tracked.
    if (item) void selection.select(item, { isReEdit: true });
    else track(events.tapSelectedMedia, { media_type: isVideo(media) ? 'video' : 'image' });
  };
  const openCamera = () => {
    // The limit is checked before the camera opens, so nobody takes a photo that the draft has no
    // room for.
    if (selection.isFull) selection.refuseMore();
    else void handleCameraPress({ screen, language, selectedAlbum: album, type: entityType });
  };
  const chooseAlbum = (title: string) => {
    track(events.changeAlbum);
    // Turns the library's title back into undefined. Stored as a string, it would be looked up as
    // an ordinary album and would stay in the old language.
    setChosenAlbum(isWholeLibrary(title, t) ? undefined : title);
    setIsChoosingAlbum(false);
  };

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <Header
        leftComponent={
          screensThatHideBack.includes(nextScreen) && images.length > 0 ? (
            <View />
          ) : (
            <Pressable
              accessibilityLabel="back"
              accessibilityRole="button"
              onPress={handleBack}
              style={styles.back}
              testID="addphotos-back-btn"
            >
              <ChevronLeftIcon height={24} width={24} />
            </Pressable>
          )
        }
        rightComponent={
          <AddPhotosRightHeader
            entityType={entityType}
            handleNextPress={finish}
            nextScreen={nextScreen}
            postData={draft}
          />
        }
        screen={screen}
        title={entityType === 'general' ? t('media.title') : t('post.photos.addPhotos')}
        titleLeft={entityType === 'general'}
      />
      {images.length > 0 && (
        <SelectedPhotos
          reEditImage={reEditSelectedMedia}
          removePhoto={(media) => dispatch(removePhoto({ media, entityType }))}
          screen={screen}
          type={entityType}
        />
      )}
      <AlbumRow
        album={album}
        onAddFiles={library.addFiles}
        onPress={() => {
          track(events.tapChangeAlbum);
          setIsChoosingAlbum(true);
        }}
      />
      {isChoosingAlbum && (
        <AlbumListModal
          // The count is required, but not shown for the whole library.
          albumsList={[{ title: wholeLibraryTitle(t), count: 20 }]}
          closeModal={() => {
            // Runs when the list is closed without a choice. `chooseAlbum` hides the list by
            // itself and does not come through here, so a choice is not also tracked as a
            // dismissal.
            setIsChoosingAlbum(false);
            track(events.dismissChangeAlbumModal);
          }}
          entityType={entityType}
          handleAlbumChange={chooseAlbum}
          screen={screen}
          visible
        />
      )}
      {pendingVideo?.isReEdit === false && (
        <VideoPreviewModal
          media={pendingVideo.item.image}
          onBack={selection.closeVideo}
          onConfirm={selection.confirmVideo}
          screen={screen}
        />
      )}
      {pendingVideo?.isReEdit && (
        <VideoFullscreenOnly media={pendingVideo.item.image} onDismissFullscreen={selection.closeVideo} />
      )}
      <PhotoGrid
        chosenUris={new Set(images.map(({ imageFileUri }) => imageFileUri))}
        isBusy={selection.isBusy}
        library={library}
        onCameraPress={openCamera}
        onSelect={selection.select}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  back: { width: 48, height: 48, justifyContent: 'center' },
});
