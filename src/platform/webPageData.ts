import { requireNativeModule } from 'expo';

import type { WebPageData } from './webPageData.types';

/** The native module is this project's own, in `modules/page-data`. */
export const webPageData: WebPageData = { clear: () => requireNativeModule<WebPageData>('PageData').clear() };
