/*
 * Draws nine tiles without a review, laid out like a first photo row and two later ones, and
 * hidden from screen readers.
 */
import { View } from 'react-native';

import { BigImageGrid } from './BigImageGrid';
import { ReviewTile } from './ReviewTile';
import { TileRow } from './TileRow';

const renderTile = (index: number, side: number) => <ReviewTile key={index} side={side} />;

/** The skeleton of a grid of photos. */
export const LoadingTiles = () => (
  <View aria-hidden>
    <BigImageGrid renderTile={renderTile} />
    <TileRow renderTile={renderTile} />
    <TileRow renderTile={renderTile} />
  </View>
);
