import type { RefObject } from 'react';

import { getItem, setItem } from '@/app/storage';
import { cleanReport } from '@/app/utils/cleanReport';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { settings } from '@/platform/settings';
import { handleMoEngageClick } from '@/services/push';
import { fetchFlag, initializeLaunchDarkly } from '@/tracking/featureFlags';
import { dist, release } from '@/tracking/monitoring';
import { processSignal, SignalType } from '@/tracking/signals';

/** A campaign's buttons lead to a page of the web or to a screen of the app. */
function listenToCampaigns(): void {
  if (device.os === 'android') marketing.onPushClicked(handleMoEngageClick);
  marketing.showInAppCampaigns();
  marketing.onInAppCampaignClicked(handleMoEngageClick);
}

/** A visitor's first feed depends on this flag; a member's is read with their record. */
async function startFlags(): Promise<void> {
  await initializeLaunchDarkly();
  if (await getItem('viewer')) return;
  await setItem('flag-personalised-feed', await fetchFlag('personalised-feed', false));
}

/** Starts what watches and steers the app from outside; none of it waits for the others. */
export function startOutsideServices(appContainerRefForSentry: RefObject<unknown>): void {
  listenToCampaigns();
  processSignal(SignalType.appLaunch);
  crashReports.start({ dsn: settings.sentryDsn, release, dist, clean: cleanReport });
  crashReports.instrumentation.registerNavigationContainer(appContainerRefForSentry);
  void startFlags().catch(() => {});
  marketing.initialise(settings.moEngageAppKey);
}
