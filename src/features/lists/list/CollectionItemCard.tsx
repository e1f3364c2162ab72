import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RowItem } from '@/features/entities/public/rowCard/RenderInfo';
import { HorizontalCard } from '@/features/entities/public/rowCard/HorizontalCard';
import type { CollectionItemRecord } from '@/state/records/collection';
import { referencedId, referencedRecord } from '@/state/records/reference';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

interface Props {
  entry: CollectionItemRecord;
  /** The position in the list. */
  index: number;
  /** The analytics name of the screen. */
  screen: string;
  /** The owner's note, or the field for it. */
  children?: ReactNode;
}

/** The id of the restaurant that serves the dish, or of the brand that makes the product. */
function sourceOf({ dish, product }: CollectionItemRecord) {
  const [restaurant] = referencedRecord(dish)?.restaurants ?? [];
  const brand = referencedRecord(product)?.brand;
  return {
    ...(restaurant && { restaurantId: referencedId(restaurant) }),
    ...(brand && { brandId: referencedId(brand) }),
  };
}

/** Something that was saved to a list. */
export function CollectionItemCard({ entry, index, screen, children }: Props) {
  const { type } = entry;
  const item = referencedRecord(entry[type]);
  if (!item) return null;
  return (
    <View style={styles.entry}>
      <ImpressionTarget
        isMultiTarget
        nestedEntitiesInfo={{ [`${type}Id`]: item._id, ...sourceOf(entry) }}
        screen={screen}
        type={impressionTypes.collectionItem}
      >
        <HorizontalCard {...({ type, item } as RowItem)} index={index} screen={screen} />
      </ImpressionTarget>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ entry: { marginBottom: 8 } });
