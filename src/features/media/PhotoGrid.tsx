/*
 * Draws the library as a scrolling grid of square tiles, four to a row, with a camera button in
 * the first cell. The items, the loading state and the paging functions come in through `library`,
 * and taps go out through the callbacks, so the grid keeps no state of its own. Until the current
 * choice has been read, a loading indicator takes the place of the whole grid. After that,
 * scrolling near the end asks for the next page, and pulling down reads the first one again.
 */
import { FlatList, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { CameraIcon } from '@/components/icons/CameraIcon';
import { Loading } from '@/components/Loading';
import { Retry } from '@/components/Retry';
import type { LibraryItem } from '@/platform/photoLibrary.types';

import { GalleryTile } from './GalleryTile';
import type { useLibraryItems } from './useLibraryItems';

const COLUMNS = 4;
/** Leaves a small gap between the tiles. */
const TILES_PER_WIDTH = 4.1;
/** Rows that hold the first 50 tiles. */
const FIRST_ROWS = Math.ceil(50 / COLUMNS);

interface Props {
  library: ReturnType<typeof useLibraryItems>;
  chosenUris: Set<string | undefined>;
  /** A tapped item is still being measured or cropped. */
  isBusy: boolean;
  onSelect: (item: LibraryItem) => void;
  onCameraPress: () => void;
}

/**
 * Stands for the camera button in the list's data and serves as its key. Comparing an item with it
 * also narrows the type, so that the other branch gets a `LibraryItem`.
 */
const camera = 'camera';

/** The photos of the library, after a tile that opens the camera. */
export function PhotoGrid({ library, chosenUris, isBusy, onSelect, onCameraPress }: Props) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const side = width / TILES_PER_WIDTH;
  // Four tiles leave three gaps: at a width of 410, a tile is 100 wide and each gap is 10 / 3,
  // about 3.3. `getItemLayout` relies on rows that are exactly `side` high with this gap between
  // them.
  const gap = (width - COLUMNS * side) / (COLUMNS - 1);

  // A failed read also ends the loading, so the camera button stays usable, with the retry button
  // below it. A refresh does not come through here and keeps the tiles in place.
  if (library.isLoading) {
    return (
      <View style={styles.loading}>
        <Loading color={COLORS.tangerine.p100} />
      </View>
    );
  }
  return (
    <FlatList
      ListFooterComponent={library.hasFailed ? <Retry retry={library.refresh} /> : null}
      columnWrapperStyle={{ gap }}
      contentContainerStyle={{ gap, paddingBottom: bottom }}
      data={[camera, ...library.items] as const}
      extraData={[chosenUris, isBusy]}
      getItemLayout={(_, row) => ({ length: side + gap, offset: (side + gap) * row, index: row })}
      initialNumToRender={FIRST_ROWS}
      keyExtractor={(item) => (item === camera ? camera : item.image.uri)}
      numColumns={COLUMNS}
      onEndReached={library.loadMore}
      onEndReachedThreshold={0.9}
      onRefresh={library.refresh}
      refreshing={library.isRefreshing}
      renderItem={({ item, index }) =>
        item === camera ? (
          <Pressable
            accessibilityLabel="open camera"
            accessibilityRole="button"
            onPress={onCameraPress}
            style={[styles.camera, { width: side, height: side }]}
            testID="gallery-camera"
          >
            <CameraIcon color={COLORS.white} height={35} width={35} />
          </Pressable>
        ) : (
          <GalleryTile
            isChosen={chosenUris.has(item.image.uri)}
            isDisabled={isBusy}
            item={item}
            onSelect={onSelect}
            position={index}
            side={side}
          />
        )
      }
      windowSize={3}
    />
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  camera: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.liquorice.p60 },
});
