/*
 * Draws one row with the item's picture on the left and its words on the right. The type decides
 * the placeholder and which extra line appears: a restaurant for a dish, a diet for a product. It
 * works from its props alone, so a record that is still being fetched appears with a placeholder
 * and an empty name until `useSavedItem` returns more.
 */
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Picture } from '@/components/Picture';
import type { SavedEntityType } from '@/state/records/collection';

import type { SavedItem } from './useSavedItem';

interface Props {
  item: SavedItem;
  type: SavedEntityType;
}

/** The item that is being saved or removed, shown above the lists. */
export function CollectionItemPhoto({ item, type }: Props) {
  // Brands and restaurants have no `restaurantNames`, and the default lets the line that takes the
  // first name work for them too.
  const { name, image, isVerified, restaurantNames = [], vegType } = item;
  // A picture is either a bare path or an object with a path. If it is missing, or its path is
  // empty, the placeholder is drawn.
  const path = typeof image === 'string' ? image : image?.path;
  // Undefined for an empty array, which leaves the line out. Of several restaurants, just the
  // first is named.
  const [restaurant] = restaurantNames;

  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.frame}>
        {path ? (
          <OptimizedImage path={path} style={styles.picture} />
        ) : (
          <Picture name={config.placeholders[type]} style={{ width: 80, height: type === 'product' ? 65 : 80 }} />
        )}
      </View>
      <View style={styles.words}>
        <CustomText accessibilityRole="header" numberOfLines={3} style={styles.name}>
          {type === 'dish' && isVerified ? name : capitalizeString(name)}
        </CustomText>
        {type === 'dish' && restaurant && <CustomText numberOfLines={2}>{capitalizeString(restaurant)}</CustomText>}
        {type === 'product' && Boolean(vegType) && (
          <CustomText style={[styles.diet, { color: config.colors[vegType === 'vegan' ? 'vegan' : 'brand'] }]}>
            {vegType?.toUpperCase()}
          </CustomText>
        )}
      </View>
    </View>
  );
}

/**
 * The frame keeps its size whichever picture it holds. A photo fills it, while a placeholder 80
 * wide is centred with 10 free on either side.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 132,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderBottomWidth: 2,
    borderBottomColor: COLORS.liquorice.p30,
  },
  frame: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLORS.liquorice.p40,
    borderRadius: 8,
  },
  picture: { width: 100, height: 100 },
  words: { flex: 1, gap: 4 },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  diet: { fontFamily: FONTS.Montserrat[600], fontSize: 12 },
});
