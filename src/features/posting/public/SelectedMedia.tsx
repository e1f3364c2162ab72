/*
 * Shows the first four images of a draft in a strip that is one large button. The draft is read
 * from the store by its entity type, so the strip follows every change to that draft without props
 * from the form. Places without an image get a grey tile, and a veil on the fourth tile counts
 * what does not fit. Tile sizes follow the width of the window.
 */
import { Pressable, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { MediaThumbnail } from '@/features/media/public/MediaThumbnail';
import { selectPostByEntityType } from '@/services/media/mediaDraft';
import { useAppSelector } from '@/state/hooks';
import type { DraftImage } from '@/state/reviews/media';

interface Props {
  /** The entity type of the draft whose photos are shown. */
  type: string;
  handlePress: () => void;
  style?: StyleProp<ViewStyle>;
}

const SLOTS = [0, 1, 2, 3];
const LAST_SLOT = 3;
const MAX_WIDTH = 72.5;

const noImages: DraftImage[] = [];

/** A row with the photos and videos of a form. A press opens the picker. */
export function SelectedMedia({ type, handlePress, style }: Props) {
  const images = useAppSelector(selectPostByEntityType(type)).images ?? noImages;
  const window = useWindowDimensions();
  // Four tiles share 70% of the window's width. At 400 that makes each 70 by 70. At 800 the height
  // is 140 but the width stops at 72.5, so on wide windows the tiles are upright rather than
  // square.
  const height = (0.7 * window.width) / SLOTS.length;
  const size = { width: Math.min(height, MAX_WIDTH), height };

  return (
    <Pressable
      accessibilityLabel="selectedMedia"
      accessibilityRole="button"
      onPress={handlePress}
      style={[styles.strip, style]}
      testID="selectedMedia"
    >
      <View style={[styles.tiles, { width: 0.85 * window.width }]}>
        {SLOTS.map((index) => {
          const image = images[index];
          // Empty tiles fade towards the right: the opacity is 0.5, 0.25, 0.17 and 0.125 for the
          // four places.
          if (!image) return <View key={index} style={[styles.empty, size, { opacity: 0.5 / (index + 1) }]} />;
          // An image may have only one of the two ids. The index keeps the keys distinct even if
          // the same image occurs twice.
          return (
            <View key={`${image.tempID ?? image._id}_${index}`}>
              <MediaThumbnail image={image} {...size} />
              {index === LAST_SLOT && images.length > SLOTS.length && (
                <View style={styles.veil}>
                  {/* Includes the photo below, which the veil covers. */}
                  <CustomText style={styles.more}>+{images.length - LAST_SLOT}</CustomText>
                </View>
              )}
            </View>
          );
        })}
      </View>
      <ChevronRightIcon height={30} width={30} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingRight: 8,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: COLORS.liquorice.p20,
  },
  // Closes the gap to the chevron, which fills only the right half of its box.
  tiles: { flexShrink: 1, flexDirection: 'row', gap: 8, marginRight: -8, paddingLeft: 8, overflow: 'hidden' },
  empty: { borderRadius: 4, backgroundColor: COLORS.liquorice.p60 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  more: { fontFamily: FONTS.Montserrat[600], fontSize: 18, color: COLORS.white },
});
