/*
 * Builds a banner from a picture and two texts: the item's name and, below it, the change with the
 * collection's name. The same words go to `useAnnouncement`, joined by a comma, so what is drawn
 * and what is announced come from the same values.
 */
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { joinWords } from '@/i18n/joinWords';
import { useTexts } from '@/i18n/useTexts';
import type { SavedEntityType } from '@/state/records/collection';
import type { PictureRecord } from '@/state/records/image';

import { CustomText } from './CustomText';
import { BannerCard } from './flash/BannerCard';
import { OptimizedImage } from './OptimizedImage';
import { Picture } from './Picture';
import { useAnnouncement } from './useAnnouncement';

interface Props {
  /** The picture of the thing that was saved or removed. */
  image?: PictureRecord | null;
  itemName: string;
  /**
   * Chooses the placeholder that is drawn when `image` is missing, null or has no path. The one
   * for `product` is 40 by 33, the others are 40 by 40.
   */
  type: SavedEntityType;
  /** The name of the collection. */
  name: string;
  status: 'added' | 'removed';
}

/** The content of a flash message: something was saved to a collection, or removed from it. */
export function CollectionDropdown({ image, itemName, type, name, status }: Props) {
  const texts = useTexts().collections;
  // Built once for both the second text and the announcement. Any status other than `removed`
  // takes the `savedTo` text, so a new status would need its own case here.
  const change = joinWords(status === 'removed' ? texts.removeFrom : texts.savedTo, name);
  useAnnouncement(`${itemName}, ${change}`);
  return (
    <BannerCard style={styles.card}>
      <View style={styles.picture}>
        {image?.path ? (
          <OptimizedImage path={image.path} style={StyleSheet.absoluteFill} />
        ) : (
          <Picture name={config.placeholders[type]} style={{ width: 40, height: type === 'product' ? 33 : 40 }} />
        )}
      </View>
      <View style={styles.words}>
        <CustomText numberOfLines={2} style={styles.itemName}>
          {itemName}
        </CustomText>
        <CustomText numberOfLines={1} style={styles.collection}>
          {change}
        </CustomText>
      </View>
    </BannerCard>
  );
}

/**
 * The picture box takes 60 of the card's 84 points in height, which leaves 24.
 */
const styles = StyleSheet.create({
  card: { height: 84, gap: 12, paddingHorizontal: 12 },
  picture: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.liquorice.p40,
    overflow: 'hidden',
  },
  words: { flex: 1, gap: 4 },
  itemName: { fontFamily: FONTS.Montserrat[600] },
  collection: { fontSize: 12, color: COLORS.darkGrey },
});
