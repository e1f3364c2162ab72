import { config } from '@/app/config';
import { cleanAddresses } from '@/app/utils/cleanReport';
import { device } from '@/platform/device';
import { monitoring } from '@/platform/monitoring';
import type { MonitoringConfiguration } from '@/platform/monitoring.types';

import { quietly } from './quietly';

/** Crash reports are sorted by these names. */
export const release = `${device.bundleId}@${device.appVersion}+${device.buildNumber}`;
export const dist = device.buildNumber;

/** Returns the configuration with which `App` starts the monitoring service. */
export const init = (): MonitoringConfiguration => ({
  clientToken: config.keys.DATADOG_CLIENT_TOKEN,
  environment: 'production',
  applicationId: config.keys.DATADOG_APPLICATION_ID,
  trackInteractions: true,
  trackResources: true,
  trackErrors: true,
  site: 'US1',
  nativeCrashReports: true,
  initializationMode: 'asynchronous',
  clean: cleanAddresses,
});

interface User {
  id: string;
  username?: string;
  email?: string;
}

/** Tells the monitoring service who the user is; null after a log-out. */
export function setUser(user: User | null): void {
  const { build, version } = config.app;
  const extraInfo = { appOS: device.os, appVersion: version, appBuild: build };
  quietly(() => monitoring.setUser(user && { id: user.id, name: user.username, email: user.email, extraInfo }));
}

/** Times the loading of a picture; `pixelSize` is the width that was asked for. */
export const startLoggingImage = (url = '', pixelSize = 'n/a'): void =>
  quietly(() => monitoring.startResource(url, 'GET', url, { url, pixelSize }, Date.now()));

export const stopLoggingImage = (url = '', size = -1, statusCode = 200): void =>
  quietly(() => monitoring.stopResource(url, statusCode, 'image', size, {}, Date.now()));
