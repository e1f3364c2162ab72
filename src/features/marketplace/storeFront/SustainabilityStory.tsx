/*
 * Renders the card of a store front that holds a headline in capitals, a story and photos, each
 * read from the Redux state by user id. One piece of local state, whether the card is expanded,
 * decides the length of the text, the number and size of the photos and the label of the button.
 * The text and the button flip it through the same handler, which prepares a layout animation
 * first. Without a story or photos the card renders nothing, even if there is a headline.
 */
import { useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { useAppTheme } from '@/app/theme';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';
import type { ImageRecord } from '@/state/records/image';
import { selectStoreHeadline, selectStoreImages, selectSustainabilityStory } from '@/state/users/selectors';

/** How many photos the expanded story shows. */
const MAX_PHOTOS = 3;
/**
 * Used by the styles and by the calculation of the thumbnail size. Both need the same value, or a
 * full row would no longer fit the card.
 */
const GAP = 8;
/** If there are only a few thumbnails, they have this size. */
const MAX_THUMBNAIL_SIZE = 88;

/**
 * Only `create` is configured, so views that appear fade in, while no animation is set for those
 * that move or go.
 */
const appearing = {
  duration: 350,
  create: { type: LayoutAnimation.Types.easeInEaseOut, property: LayoutAnimation.Properties.opacity },
};

interface ImagesProps {
  images: readonly ImageRecord[];
  isExpanded: boolean;
}

function SustainabilityStoryImages({ images, isExpanded }: ImagesProps) {
  const { width } = useWindowDimensions();
  // Without the margins and paddings of the card.
  const imageWidth = width - 64;
  // The caller renders this only with at least one image, so there is no division by zero. In a
  // window 375 wide, `imageWidth` is 311: two images could have 151.5 each and are capped at 88,
  // while five get (311 - 32) / 5 = 55.8.
  const thumbnailSize = Math.min(MAX_THUMBNAIL_SIZE, (imageWidth - GAP * (images.length - 1)) / images.length);
  // Expanding can reduce the number of photos: of five thumbnails, the first three remain as large
  // photos.
  const shown = isExpanded ? images.slice(0, MAX_PHOTOS) : images;
  return (
    <View accessibilityLabel="store-images" style={isExpanded ? styles.column : styles.row}>
      {shown.map(({ _id, path }) => (
        <OptimizedImage
          accessibilityLabel={isExpanded ? 'store-image' : 'store-image-thumbnail'}
          key={_id}
          path={path}
          style={[
            styles.image,
            isExpanded ? { width: imageWidth, height: width - 88 } : { width: thumbnailSize, height: thumbnailSize },
          ]}
        />
      ))}
    </View>
  );
}

/** Why a member sells what they sell. Only three lines are shown until somebody expands the story. */
export function SustainabilityStory({ userId }: { userId: string }) {
  const { t } = useTranslation('profile.store.story');
  const { colors } = useAppTheme();
  const headline = useAppSelector((state) => selectStoreHeadline(state, userId));
  const story = useAppSelector((state) => selectSustainabilityStory(state, userId));
  const images = useAppSelector((state) => selectStoreImages(state, userId));
  const [isExpanded, setIsExpanded] = useState(false);
  // Must stay below the hooks, since React needs the same hooks in each render.
  if (!story && images.length === 0) return null;

  const toggle = () => {
    // Applies to the next layout, so it has to come before the state change.
    LayoutAnimation.configureNext(appearing);
    setIsExpanded(!isExpanded);
  };
  return (
    <View style={[styles.card, { backgroundColor: colors.surface }]}>
      {headline !== '' && <CustomText style={styles.headline}>{headline.toUpperCase()}</CustomText>}
      {Boolean(story) && (
        <CustomText numberOfLines={isExpanded ? undefined : 3} onPress={toggle} style={styles.story}>
          {story}
        </CustomText>
      )}
      {images.length > 0 && <SustainabilityStoryImages images={images} isExpanded={isExpanded} />}
      <Pressable
        accessibilityRole="button"
        aria-expanded={isExpanded}
        hitSlop={8}
        onPress={toggle}
        style={styles.toggle}
      >
        <CustomText style={{ color: isExpanded ? colors.accent : colors.primary }}>
          {t(isExpanded ? 'hide' : 'expand')}
        </CustomText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, margin: 16, padding: 16, borderRadius: 12, boxShadow: '0 1px 6px rgba(0,0,0,0.15)' },
  headline: { fontFamily: FONTS.Montserrat[700], fontSize: 16, lineHeight: 22 },
  story: { lineHeight: 20 },
  row: { flexDirection: 'row', gap: GAP },
  column: { gap: GAP },
  image: { borderRadius: 8 },
  toggle: { alignSelf: 'flex-end' },
});
