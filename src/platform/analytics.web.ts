/*
 * Records each event in memory as a `logEvent` call, leaving the parameters out when there are
 * none.
 */
import type { Analytics } from './analytics.types';
import { createRecorder } from './browser/recorder';

export const analyticsRecorder = createRecorder();

export const analytics: Analytics = {
  logEvent: async (name, parameters) => analyticsRecorder.record('logEvent', name, ...(parameters ? [parameters] : [])),
};
