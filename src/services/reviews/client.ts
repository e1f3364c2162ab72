import { config } from '@/app/config';
import { device } from '@/platform/device';

/** Every question about reviews says which app asks it. */
export const client = { platform: device.os, version: config.app.version };
