/*
 * Draws one item of a draft as a rounded tile, choosing the smallest suitable source for the
 * picture. A ready-made thumbnail is used as it is; otherwise the path is requested for the tile's
 * longer side in physical pixels, so 88 points on a screen with a pixel ratio of 3 ask for 264.
 * Videos get a slight veil that carries their length.
 */
import { PixelRatio, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { getOptimizedImagePath } from '@/app/utils/imagePaths';
import { getUriFromMedia } from '@/app/utils/mediaSources';
import { VideoDuration } from '@/components/video/VideoDuration';
import { Image } from '@/platform/image';
import { isVideo } from '@/services/media/mediaKinds';
import type { DraftImage } from '@/state/reviews/media';

interface Props {
  image: DraftImage;
  width: number;
  /**
   * Defaults to `width`, which makes the tile square.
   */
  height?: number;
}

/** The thumbnail of a photo, or of a video with its length. Uploaded files are loaded in the size of the tile. */
export const MediaThumbnail = ({ image, width, height = width }: Props) => (
  <View style={[styles.tile, { width, height }]}>
    <Image
      contentFit="cover"
      source={
        image.image?.thumbnail ??
        getOptimizedImagePath(getUriFromMedia(image), PixelRatio.getPixelSizeForLayoutSize(Math.max(width, height)))
      }
      style={StyleSheet.absoluteFill}
    />
    {isVideo(image) && (
      <View style={styles.videoVeil}>
        <VideoDuration margin={4} timeRemaining={image.image?.playableDuration ?? image.video?.duration} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  tile: { borderRadius: 4, overflow: 'hidden', backgroundColor: COLORS.liquorice.p40 },
  videoVeil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.15)' },
});
