/*
 * Simulates a phone whose system can be switched while the app runs; the other values are fixed.
 */
import type { Device, OperatingSystem } from './device.types';

const osInAddress = typeof document === 'undefined' ? null : new URLSearchParams(window.location.search).get('os');

const versions: Record<OperatingSystem, string> = { android: '15', ios: '18.0' };

let os: OperatingSystem = osInAddress === 'ios' ? 'ios' : 'android';

/** Sets which phone the browser simulates, as `?os=ios` in the page's address does. */
export const setOs = (next: OperatingSystem, version = next === 'ios' ? '18.0' : '15'): void => {
  // Leaving out the version restores the default: after `setOs('ios', '17.2')`, `setOs('ios')`
  // gives "18.0" again.
  os = next;
  versions[next] = version;
};

/**
 * Getters look up the current system at each access, so a value copied earlier does not follow
 * `setOs`.
 */
export const device: Device = {
  get os() {
    return os;
  },
  get osVersion() {
    return versions[os];
  },
  get osMajorVersion() {
    return parseInt(versions[os], 10);
  },
  appVersion: '1.0.0',
  buildNumber: '1',
  bundleId: 'com.zvlmobile',
  brand: 'Browser',
  model: 'Browser',
  totalMemory: async () => 4 * 1024 ** 3,
  supportedABIs: async () => ['arm64-v8a'],
  ipAddress: async () => '127.0.0.1',
};
