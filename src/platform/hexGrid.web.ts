import type { HexGrid } from './hexGrid.types';
import type { openGrid } from './openGrid';

let grid: ReturnType<typeof openGrid> | undefined;

/** The library is a separate chunk, so that the first screen does not have to wait for it. */
async function load() {
  return (grid ??= (await import('./openGrid')).openGrid());
}

export const hexGrid: HexGrid = {
  cellOf: async (latitude, longitude, resolution) => (await load()).latLngToCell(latitude, longitude, resolution),
  centreOf(cell) {
    if (!grid) {
      load().catch(() => {});
      return undefined;
    }
    return grid.isValidCell(cell) ? grid.cellToLatLng(cell) : undefined;
  },
};
