import type { BrandRecord } from '@/state/records/brand';
import { events } from '@/tracking/vocabulary';

const { selectRecentBrand, selectSearchBrand } = events.action.specific.post;

/** The analytics events for choosing a brand, by how it was found. */
export const brandChoiceEvents = { search: selectSearchBrand, recent: selectRecentBrand };

export type ChooseBrand = (brand: Partial<BrandRecord>, foundBy: keyof typeof brandChoiceEvents) => void;
