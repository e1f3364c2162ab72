/** Between tiles. */
export const TILE_GAP = 2;

/** The side of a tile, when three of them fill the width of the window. */
export const tileSide = (windowWidth: number): number => (windowWidth - 2 * TILE_GAP) / 3;
