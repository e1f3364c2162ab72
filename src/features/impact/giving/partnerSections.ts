/*
 * Splits the active partners into sections by region, in the key order of REGIONS, and leaves out
 * regions that have none.
 */
import { REGIONS } from '@/app/constants/regions';
import { sortAlphabetically } from '@/app/utils/lists';
import type { PartnerRecord } from '@/state/records/impact';

type Region = keyof typeof REGIONS;

interface Section {
  title: Region;
  data: PartnerRecord[];
}

const regions = Object.keys(REGIONS) as Region[];

/** The partners that take gifts now, by region. */
export function partnerSections(partners: readonly PartnerRecord[]): Section[] {
  // The filter makes a new array, so the in-place sort leaves the caller's list untouched. Each
  // section inherits this name order.
  const active = partners
    .filter(({ status }) => status === 'active')
    .sort((one, other) => sortAlphabetically(one.name, other.name));
  return regions
    .map((title) => ({ title, data: active.filter(({ region }) => region === title) }))
    .filter(({ data }) => data.length > 0);
}
