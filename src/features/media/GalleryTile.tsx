/*
 * Draws one square of the grid with its thumbnail, a length label for videos and a check mark once
 * chosen. It keeps no state: the parent passes in whether the item is chosen or blocked, and a
 * press hands the whole item back.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CheckIcon } from '@/components/icons/CheckIcon';
import { toggleState } from '@/components/toggleState';
import { VideoDuration } from '@/components/video/VideoDuration';
import { Image } from '@/platform/image';
import type { LibraryItem } from '@/platform/photoLibrary.types';
import { isVideo } from '@/services/media/mediaKinds';

interface Props {
  item: LibraryItem;
  /** Starts at 1: the camera has the first tile. */
  position: number;
  /**
   * Used for both width and height, so the tile is square whatever the shape of the photo; "cover"
   * crops the rest.
   */
  side: number;
  isChosen: boolean;
  isDisabled: boolean;
  /**
   * Should stay the same function between renders. `memo` compares props by identity, so a new
   * function each time would draw every tile again.
   */
  onSelect: (item: LibraryItem) => void;
}

/** One photo or video of the library. */
export const GalleryTile = memo(function GalleryTile({ item, position, side, isChosen, isDisabled, onSelect }: Props) {
  const { uri, thumbnail, playableDuration } = item.image;
  // A chosen tile ignores presses too, so a second tap neither adds the item twice nor removes it.
  const ignoresPress = isDisabled || isChosen;
  // The first library item has position 1: its label is "Select 1 photo", while its image has the
  // test ID "add-photo-2".
  return (
    <Pressable
      {...toggleState(isChosen)}
      accessibilityLabel={`Select ${position} photo`}
      accessibilityRole="button"
      // Only phones use this. In browsers, a disabled tile would lose the focus, and keyboard users would start again.
      accessibilityState={{ disabled: ignoresPress }}
      onPress={ignoresPress ? undefined : () => onSelect(item)}
      style={[styles.tile, { width: side, height: side }]}
      testID={`add-photo-gallery-img-${position}`}
    >
      <Image
        contentFit="cover"
        recyclingKey={uri}
        source={thumbnail ?? uri}
        style={StyleSheet.absoluteFill}
        testID={`add-photo-${position + 1}`}
      />
      {isVideo(item) && (
        <View style={styles.videoVeil}>
          <VideoDuration margin={4} timeRemaining={playableDuration} />
        </View>
      )}
      {isChosen && (
        <View style={styles.chosenVeil}>
          <View style={styles.badge}>
            <CheckIcon height={18} width={18} />
          </View>
        </View>
      )}
    </Pressable>
  );
});

/**
 * The veils fill the tile, and the one for chosen items comes later, so it also darkens a video's
 * length label.
 */
const styles = StyleSheet.create({
  tile: { backgroundColor: COLORS.liquorice.p40, overflow: 'hidden' },
  videoVeil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.15)' },
  chosenVeil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  badge: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.white,
  },
});
