import { getAnalytics, logEvent } from '@react-native-firebase/analytics';

import type { Analytics } from './analytics.types';

export const analytics: Analytics = {
  logEvent: async (name, parameters) => logEvent(getAnalytics(), name, parameters),
};
