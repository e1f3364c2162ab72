/*
 * Shows the photos and videos of one draft as a horizontal strip, read from the store. The strip
 * does not change the draft itself: a tap on a thumbnail goes to the caller through `reEditImage`,
 * a tap on a cross through `removePhoto`, and the strip is drawn again when the store changes. Two
 * refs serve the scrolling, one for the scroll view and one for the last known width of its
 * content, which tells an addition from a removal.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { centredCross, CloseIcon } from '@/components/icons/CloseIcon';
import { useTranslation } from '@/i18n/i18n';
import { selectPostByEntityType } from '@/services/media/mediaDraft';
import { isVideo } from '@/services/media/mediaKinds';
import { useAppSelector } from '@/state/hooks';
import { type DraftImage, isPending } from '@/state/reviews/media';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { RemovableMedia } from './draftMedia';
import { MediaProgressOverlay } from './MediaProgressOverlay';
import { MediaThumbnail } from './public/MediaThumbnail';

interface Props {
  /** The entity type of the draft whose photos are shown. */
  type?: string;
  reEditImage?: (image: DraftImage) => void;
  /**
   * Gets the running upload together with the item's `tempID` while there is one, and otherwise
   * the draft's image.
   */
  removePhoto?: (image: RemovableMedia) => void;
  screen?: string;
}

const THUMBNAIL_SIZE = 88;

const doNothing = () => {};
/**
 * One shared array for every draft without images, so it must not be changed in place.
 */
const noImages: DraftImage[] = [];

const mediaType = ({ mime, path }: DraftImage) => (mime === 'image/jpeg' || path?.includes('.jpg') ? 'image' : 'video');

/** The photos and videos chosen so far, each with the state of its upload and a button that removes it. */
export function SelectedPhotos({
  type = 'post',
  reEditImage = doNothing,
  removePhoto = doNothing,
  screen = '',
}: Props) {
  const { t } = useTranslation();
  const strip = useRef<ScrollView>(null);
  // Starts at 0, so a draft that already has items is scrolled to its end when the strip first
  // appears. It is a ref because a new width needs no new render.
  const lastWidth = useRef(0);
  const draft = useAppSelector(selectPostByEntityType(type));
  const { images = noImages, uploadingImages } = draft;

  /** The draft names only one video that is being compressed, but there may be several at once. */
  const compressionOf = (image: DraftImage) =>
    isVideo(image) && isPending(draft, image) && !uploadingImages?.[image.tempID ?? '']
      ? { tempID: image.tempID }
      : undefined;

  /** Scrolls to new items, which are added at the end. */
  const scrollToNewItems = (width: number) => {
    // One item makes the content 16 + 88 + 16 = 120 wide, and a second one makes it 224, so the
    // strip scrolls. Removing an item narrows the content, and replacing one leaves its width as
    // it was, so neither moves the strip.
    if (width > lastWidth.current) strip.current?.scrollToEnd({ animated: true });
    // Smaller widths must be stored, too. If 224 were kept after a removal, the next addition
    // would reach 224 again and not count as growth.
    lastWidth.current = width;
  };

  const remove = (image: DraftImage) => {
    const { tempID } = image;
    const upload = uploadingImages?.[tempID ?? ''];
    // `tempID` comes last so that it wins over whatever the upload holds. The removal in
    // `draftMedia` looks up the uploaded file by this id.
    removePhoto(upload ? { ...upload, tempID } : image);
    void sendEvent({
      event: EVENT_NAMES.media.removeSelectedMedia,
      data: { screen_name: screen, media_type: mediaType(image) },
    });
  };

  // The remove button is a sibling of the edit button, not its child, so a tap on it does not open
  // the editor as well. It is rendered later and therefore lies on top where the two overlap.
  return (
    <View style={styles.strip} testID="selectedPhoto">
      <ScrollView
        contentContainerStyle={styles.content}
        horizontal
        onContentSizeChange={scrollToNewItems}
        ref={strip}
        showsHorizontalScrollIndicator={false}
      >
        {images.map((image, index) => (
          <View key={image.tempID ?? image._id} style={styles.entry} testID={image.filename}>
            <Pressable
              accessibilityLabel={`${t('app.edit')} ${index + 1}`}
              accessibilityRole="button"
              onPress={() => reEditImage(image)}
              testID="image-overlay"
            >
              <MediaThumbnail image={image} width={THUMBNAIL_SIZE} />
              <MediaProgressOverlay
                compressVideo={compressionOf(image)}
                image={image}
                uploadingImages={uploadingImages}
              />
            </Pressable>
            <Pressable
              accessibilityLabel={`${t('app.delete')} ${index + 1}`}
              accessibilityRole="button"
              onPress={() => remove(image)}
              style={styles.remove}
              testID="remove-photo"
            >
              <View style={styles.cross}>
                <CloseIcon color={COLORS.white} height={10} viewBox={centredCross} width={10} />
              </View>
            </Pressable>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The touch area is larger than the visible cross and centred on it. Its offset is (24 - 44) / 2 -
 * 8 = -18, which lets the cross stick out by 8. The strip's top padding of 18 is just enough to
 * keep the touch area inside the scroll view.
 */
const TOUCH_SIZE = 44;
const CROSS_SIZE = 24;

const styles = StyleSheet.create({
  strip: { backgroundColor: COLORS.white },
  // Makes room for the remove buttons, which stick out over the corners of the thumbnails.
  content: { paddingHorizontal: 16, paddingTop: 18, paddingBottom: 8, gap: 16 },
  entry: { width: THUMBNAIL_SIZE, height: THUMBNAIL_SIZE },
  remove: {
    position: 'absolute',
    top: (CROSS_SIZE - TOUCH_SIZE) / 2 - 8,
    right: (CROSS_SIZE - TOUCH_SIZE) / 2 - 8,
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: {
    width: CROSS_SIZE,
    height: CROSS_SIZE,
    borderRadius: CROSS_SIZE / 2,
    borderWidth: 2,
    borderColor: COLORS.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: config.colors.action,
  },
});
