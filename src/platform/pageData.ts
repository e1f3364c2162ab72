import { requireNativeModule } from 'expo';

import type { PageData } from './pageData.types';

/** The native module is this project's own, in `modules/page-data`. */
export const pageData: PageData = { clear: () => requireNativeModule<PageData>('PageData').clear() };
