import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { getApps } from '@react-native-firebase/app';

import type { Analytics } from './analytics.types';

export const analytics: Analytics = {
  async logEvent(name, parameters) {
    // A build without the project's files at Google has nobody to tell.
    if (getApps().length > 0) await logEvent(getAnalytics(), name, parameters);
  },
};
