import type { BrandRecord } from '@/state/records/brand';
import { events } from '@/tracking/vocabulary';

const { selectRecentBrand, selectSearchBrand } = events.action.specific.post;

/** How the brand was found, with what analytics calls that. */
export const waysToBrand = { search: selectSearchBrand, recent: selectRecentBrand };

export type ChooseBrand = (brand: Partial<BrandRecord>, way: keyof typeof waysToBrand) => void;
