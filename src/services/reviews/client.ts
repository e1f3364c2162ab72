import { config } from '@/app/config';
import { device } from '@/platform/device';

/** Every request for reviews names the app that sends it. */
export const client = { platform: device.os, version: config.app.version };
