import { parseURL } from '@/navigation/linking';

/** The section that the explore page shows: the last part of its path. Empty if the page has not loaded. */
export const getSelectedChipFromUrl = (url: string): string => parseURL(url)?.pathname.split('/').at(-1) ?? '';
