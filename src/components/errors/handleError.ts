import { http } from '@/api/http';
import { config } from '@/app/config';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY } from '@/i18n/copy';
import { device } from '@/platform/device';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';
import { getLatestHistory } from '@/tracking/analytics';

import { getDeviceInfo } from './getDeviceInfo';

interface CaughtError {
  /** "js" if `error` is an exception. For any other type, it is a text. */
  type: string;
  error: unknown;
  isFatal: boolean;
  toHandleSilently?: boolean;
  language?: LanguageCode;
}

/** The error as text. Anything can be thrown, even a value that `String` cannot convert. */
function describeError(type: string, error: unknown): string {
  try {
    return type === 'js' && error instanceof Error ? `${error.name} - ${error.message}` : String(error);
  } catch {
    return typeof error;
  }
}

async function report({ type, isFatal }: CaughtError, error: string): Promise<void> {
  const info = {
    type,
    error,
    isFatal,
    platform: device.os,
    version: config.app.version,
    build: config.app.build,
  };
  const body = { info, deviceInfo: await getDeviceInfo(), eventHistory: getLatestHistory() };
  await http.post(`${config.api.app}exceptions`, body, { headers: { skip: 'true' }, outlivesSession: true });
}

/** Sends an error to the team and, unless it is handled silently, offers to restart the app. */
export async function handleError(caught: CaughtError): Promise<void> {
  const { title, message, text } = COPY[caught.language ?? 'en'].errorBugSection;
  const error = describeError(caught.type, caught.error);
  // A report that cannot be sent is lost; the person still gets the alert.
  report(caught, error).catch(() => {});
  if (caught.toHandleSilently) return;
  dialogs.alert(title, `${message}${error}`, [{ text, onPress: restartApp }], { cancelable: false });
}
