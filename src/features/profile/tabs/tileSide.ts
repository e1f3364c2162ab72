/** Between tiles. */
export const TILE_GAP = 2;

/** Of three square tiles that stand side by side in a window. */
export const tileSide = (windowWidth: number): number => (windowWidth - 2 * TILE_GAP) / 3;
