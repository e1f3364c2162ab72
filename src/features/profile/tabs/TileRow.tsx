/*
 * Lays out three tiles of equal size across the window and leaves their drawing to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { TILE_GAP, tileSide } from './tileSide';

interface Props {
  /** Draws one of the three. */
  renderTile: (index: number, side: number) => ReactNode;
}

/** Three photos side by side. */
export function TileRow({ renderTile }: Props) {
  const side = tileSide(useWindowDimensions().width);
  // The results form an array, so `renderTile` has to give each tile a key. It may return nothing
  // for a column.
  return <View style={styles.row}>{[0, 1, 2].map((index) => renderTile(index, side))}</View>;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: TILE_GAP, paddingBottom: TILE_GAP } });
