import { parseURL } from '@/navigation/linking';

/** The section that the explore page shows: the last part of its path. A page that never came has no address. */
export const getSelectedChipFromUrl = (url: string): string => parseURL(url)?.pathname.split('/').at(-1) ?? '';
