import { isLineDown } from '@/api/line';

import type { TextKey } from './textKeys';

/** The text about something that has just failed: that the connection is down, or else what is known about it. */
export const failureKey = (known: TextKey = 'activity.error'): TextKey =>
  isLineDown() ? 'webview.error.details' : known;
