import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

import { tileSide } from './tileSide';

/** A placeholder for a post of unknown type, fainter after the first three. */
export function UntypedTile({ index }: { index: number }) {
  const side = tileSide(useWindowDimensions().width);
  return <View aria-hidden style={[styles.tile, { width: side, height: side, opacity: index < 3 ? 0.45 : 0.15 }]} />;
}

const styles = StyleSheet.create({ tile: { backgroundColor: COLORS.liquorice.p30 } });
