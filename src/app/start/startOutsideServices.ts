import type { RefObject } from 'react';

import { cleanReport } from '@/app/utils/cleanReport';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { settings } from '@/platform/settings';
import { handleMoEngageClick } from '@/services/push';
import { initializeLaunchDarkly, keepFeedFlag } from '@/tracking/featureFlags';
import { dist, release } from '@/tracking/monitoring';
import { initializeSignals, processSignal, SignalType } from '@/tracking/signals';

/**
 * A campaign's buttons lead to a page of the web or to a screen of the app. The platform hands over the clicks that
 * wait for the app as soon as it knows the account, and has no campaigns to show before.
 */
function startCampaigns(): void {
  if (device.os === 'android') marketing.onPushClicked(handleMoEngageClick);
  marketing.onInAppCampaignClicked(handleMoEngageClick);
  marketing.initialise(settings.moEngageAppKey);
  marketing.showInAppCampaigns();
}

/** A visitor's first feed depends on a flag; a member's is read with their record. */
async function startFlags(): Promise<void> {
  await initializeLaunchDarkly();
  await keepFeedFlag();
}

/** Only somebody with an identity is counted. */
async function countLaunch(): Promise<void> {
  await initializeSignals();
  processSignal(SignalType.appLaunch);
}

/** Starts what watches and steers the app from outside; none of it waits for the others. */
export function startOutsideServices(appContainerRefForSentry: RefObject<unknown>): void {
  void countLaunch().catch(() => {});
  crashReports.start({ dsn: settings.sentryDsn, release, dist, clean: cleanReport });
  crashReports.instrumentation.registerNavigationContainer(appContainerRefForSentry);
  void startFlags().catch(() => {});
  startCampaigns();
}
