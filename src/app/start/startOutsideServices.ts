import type { RefObject } from 'react';

import { cleanReport } from '@/app/utils/cleanReport';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { settings } from '@/platform/settings';
import { handleMoEngageClick } from '@/services/push';
import { initializeLaunchDarkly, storeFeedFlag } from '@/tracking/featureFlags';
import { dist, release } from '@/tracking/monitoring';
import { initializeSignals, processSignal, SignalType } from '@/tracking/signals';

/**
 * Starts the marketing platform, whose campaigns have buttons that open a web page or a screen of the app. The
 * listeners come first, since `initialise` delivers clicks that were waiting for the app.
 */
function startCampaigns(): void {
  if (device.os === 'android') marketing.onPushClicked(handleMoEngageClick);
  marketing.onInAppCampaignClicked(handleMoEngageClick);
  marketing.initialise(settings.moEngageAppKey);
  marketing.showInAppCampaigns();
}

/** Reads the flag that decides which feed a visitor gets first. A member's flag is read with their record. */
async function startFlags(): Promise<void> {
  await initializeLaunchDarkly();
  await storeFeedFlag();
}

/** Waits for the identity under which signals are sent: without one, `processSignal` sends nothing. */
async function countLaunch(): Promise<void> {
  await initializeSignals();
  processSignal(SignalType.appLaunch);
}

/** Starts crash reports, feature flags, campaigns and signals, none of which waits for the others. */
export function startOutsideServices(appContainerRefForSentry: RefObject<unknown>): void {
  void countLaunch().catch(() => {});
  crashReports.start({ dsn: settings.sentryDsn, release, dist, clean: cleanReport });
  crashReports.instrumentation.registerNavigationContainer(appContainerRefForSentry);
  void startFlags().catch(() => {});
  startCampaigns();
}
