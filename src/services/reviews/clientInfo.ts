import { config } from '@/app/config';
import { device } from '@/platform/device';

/** Part of the query of every request for reviews. */
export const clientInfo = { platform: device.os, version: config.app.version };
