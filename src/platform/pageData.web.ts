import type { PageData } from './pageData.types';

/** Pages of other sites open in tabs of the browser, which manages their data itself. */
export const pageData: PageData = { clear: async () => {} };
