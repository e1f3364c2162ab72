import { isLineDown } from '@/api/line';

import type { TextKey } from './textKeys';

/** What to say of something that has just failed, where no more is known about it. */
export const failureKey = (): TextKey => (isLineDown() ? 'webview.error.details' : 'activity.error');
