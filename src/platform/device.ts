/*
 * Gathers the facts about the phone and app once at import, with empty or zero fallbacks where the
 * system reports nothing.
 */
import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';
import { getIpAddressAsync } from 'expo-network';
import { Platform } from 'react-native';

import type { Device } from './device.types';

/**
 * On Android `Platform.Version` is a number, the API level, hence the conversion.
 */
const osVersion = ExpoDevice.osVersion ?? String(Platform.Version);

/**
 * The major version is what precedes the first dot: "17.5" gives 17.
 */
export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion,
  osMajorVersion: parseInt(osVersion, 10),
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  bundleId: Application.applicationId ?? '',
  brand: ExpoDevice.brand ?? '',
  model: ExpoDevice.modelName ?? '',
  totalMemory: async () => ExpoDevice.totalMemory ?? 0,
  supportedABIs: async () => ExpoDevice.supportedCpuArchitectures ?? [],
  ipAddress: getIpAddressAsync,
};
