/** The section that the explore page shows: the last part of its path. */
export const getSelectedChipFromUrl = (url: string): string => new URL(url).pathname.split('/').at(-1) ?? '';
