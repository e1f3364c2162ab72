import { device } from '@/platform/device';

/** What an error report says about the phone; a detail that cannot be read is left out. */
export async function getDeviceInfo() {
  const read = async <T>(detail: () => Promise<T>) => {
    try {
      return await detail();
    } catch {
      return undefined;
    }
  };
  return {
    osVersion: device.osVersion,
    brand: device.brand,
    deviceModel: device.model,
    memory: await read(device.totalMemory),
    supportedABIs: await read(device.supportedABIs),
    ipAddress: await read(device.ipAddress),
  };
}
