import type { PageData } from './pageData.types';

/** Pages of others open in windows of the browser, which keeps what they store. */
export const pageData: PageData = { clear: async () => {} };
