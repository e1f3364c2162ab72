import { delay } from '@/app/utils/delay';
import { marketing } from '@/platform/marketing';
import { notificationPermission } from '@/platform/notificationPermission';
import { configure } from '../push';

import { openDeviceSettings } from './openDeviceSettings';
import { sendPermissionEvent } from './sendPermissionEvent';

/** How long somebody may take in the settings before their choice is read. */
const TIME_IN_SETTINGS = 30_000;

export interface NotificationRequest {
  /** Also lead to the settings, whatever the answer was. */
  openSettings?: boolean;
}

const isGranted = async () => (await notificationPermission.check()) === 'granted';

async function ask(): Promise<boolean> {
  const status = await notificationPermission.check();
  if (status !== 'denied') return status === 'granted';
  const answer = await notificationPermission.request();
  if (answer === 'granted' || answer === 'blocked') sendPermissionEvent('feed', 'notification', answer);
  return answer === 'granted';
}

/** Asks whether push messages may be shown. If they may, the app registers for them again. */
export async function requestNotificationsPermission({
  openSettings = false,
}: NotificationRequest = {}): Promise<boolean> {
  let isAllowed = await ask();
  if (openSettings) {
    openDeviceSettings('notification');
    await delay(TIME_IN_SETTINGS);
    isAllowed = await isGranted();
  }
  if (isAllowed) {
    configure();
    marketing.registerForPush();
  }
  return isAllowed;
}
