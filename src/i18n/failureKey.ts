import { isLineDown } from '@/api/line';

import type { TextKey } from './textKeys';

/** The key of the message to show after a failure: that the connection is down, or else the given one. */
export const failureKey = (otherwise: TextKey = 'activity.error'): TextKey =>
  isLineDown() ? 'webview.error.details' : otherwise;
