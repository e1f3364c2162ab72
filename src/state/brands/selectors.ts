import { findEntry } from '../records/entityTable';
import type { RootState } from '../types';
import type { BrandEntry } from './reducer';

const noBrand: BrandEntry = {};

/** Finds a brand by its id or by the short id of a link. */
export const selectBrand = (state: RootState, id: string): BrandEntry => findEntry(state.brands, id) ?? noBrand;
