/*
 * Answers from H3, which `loadH3` returns without waiting, so `centreOf` can answer at the first
 * call.
 */
import type { HexGrid } from './hexGrid.types';
import { loadH3 } from './loadH3';

export const hexGrid: HexGrid = {
  cellOf: async (latitude, longitude, resolution) => loadH3().latLngToCell(latitude, longitude, resolution),
  centreOf: (cell) => (loadH3().isValidCell(cell) ? loadH3().cellToLatLng(cell) : undefined),
};
