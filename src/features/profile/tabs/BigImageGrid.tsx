import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TILE_GAP, tileSide } from './tileSide';

interface Props {
  /** Draws one of the three; the first is as large as the other two together. */
  renderTile: (index: number, side: number) => ReactNode;
}

/** The head of a grid of photos: one large tile and two small ones beside it. */
export function BigImageGrid({ renderTile }: Props) {
  const side = tileSide(useWindowDimensions().width);
  return (
    <View style={styles.grid}>
      {renderTile(0, 2 * side + TILE_GAP)}
      <View style={styles.column}>
        {renderTile(1, side)}
        {renderTile(2, side)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', gap: TILE_GAP, paddingBottom: TILE_GAP },
  column: { gap: TILE_GAP },
});
