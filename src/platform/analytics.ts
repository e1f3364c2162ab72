import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { getApps } from '@react-native-firebase/app';

import type { Analytics } from './analytics.types';

export const analytics: Analytics = {
  async logEvent(name, parameters) {
    // Builds without the Google services files have no Firebase app.
    if (getApps().length > 0) await logEvent(getAnalytics(), name, parameters);
  },
};
