import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '@/components/Loading';
import { PagedList } from '@/components/longList/PagedList';
import type { Pages } from '@/components/longList/pages';
import { cardWidth } from '@/features/entities/public/gridCard/cardWidth';
import { VerticalCard } from '@/features/entities/public/gridCard/VerticalCard';
import type { StoredCollection } from '@/state/collections/all';
import type { CollectionRecord } from '@/state/records/collection';

import { AddButton } from './AddButton';

interface Props extends Pick<ComponentProps<typeof PagedList>, 'header' | 'empty'> {
  list: Pages<StoredCollection>;
  /** The analytics name of the screen. */
  screen: string;
  /** The id of the list to which something is being saved. */
  collectionAdding?: string;
  /** Called on screens where a press chooses a list instead of opening it. */
  choose?: (collection: CollectionRecord) => void;
  /** The first tile of the grid, which makes a new list. */
  add?: { text: string; onPress: () => void };
}

const addTile: StoredCollection = { _id: 'add' };

/** A grid of lists, with their pictures and names. */
export function CollectionContainer({ list, screen, collectionAdding, choose, add, ...listProps }: Props) {
  const rows = add ? [addTile, ...list.rows] : list.rows;
  return (
    <PagedList
      {...listProps}
      contentContainerStyle={styles.grid}
      extraData={collectionAdding}
      list={{ ...list, rows }}
      numColumns={2}
      renderRow={(row) => {
        if (add && row === addTile) return <AddButton {...add} />;
        const collection = row as CollectionRecord;
        return (
          <View style={styles.cell}>
            <VerticalCard
              handlePress={choose && (() => choose(collection))}
              item={collection}
              screen={screen}
              type="collections"
            />
            {collection._id === collectionAdding && (
              <View style={styles.saving}>
                <Loading />
              </View>
            )}
          </View>
        );
      }}
      rowName="VerticalCard"
    />
  );
}

const styles = StyleSheet.create({
  grid: { paddingVertical: 8 },
  cell: { alignItems: 'center' },
  // Over the picture of the card.
  saving: {
    position: 'absolute',
    top: 6,
    width: cardWidth,
    height: cardWidth,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
    borderRadius: 4,
  },
});
