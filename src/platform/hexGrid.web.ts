import type { HexGrid } from './hexGrid.types';
import type { loadH3 } from './loadH3';

let library: ReturnType<typeof loadH3> | undefined;

/** The library is a separate chunk, so that the first screen does not have to wait for it. */
async function load() {
  return (library ??= (await import('./loadH3')).loadH3());
}

export const hexGrid: HexGrid = {
  cellOf: async (latitude, longitude, resolution) => (await load()).latLngToCell(latitude, longitude, resolution),
  centreOf(cell) {
    if (!library) {
      load().catch(() => {});
      return undefined;
    }
    return library.isValidCell(cell) ? library.cellToLatLng(cell) : undefined;
  },
};
