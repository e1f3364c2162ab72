import type { HexGrid } from './hexGrid.types';
import { openGrid } from './openGrid';

export const hexGrid: HexGrid = {
  cellOf: async (latitude, longitude, resolution) => openGrid().latLngToCell(latitude, longitude, resolution),
  centreOf: (cell) => (openGrid().isValidCell(cell) ? openGrid().cellToLatLng(cell) : undefined),
};
