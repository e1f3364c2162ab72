import type { WebPageData } from './webPageData.types';

/** Pages of other sites open in tabs of the browser, which manages their data itself. */
export const webPageData: WebPageData = { clear: async () => {} };
