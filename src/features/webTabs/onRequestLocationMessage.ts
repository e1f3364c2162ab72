import type { WebViewRef } from '@/components/webPages/SeamlessWebView';
import { postToPage } from '@/platform/pageScripts';
import type { PageMessage } from '@/platform/webView.types';
import { location } from '@/services/location';
import { checkPermissions } from '@/services/permissions/checkPermissions';
import { openDeviceSettings } from '@/services/permissions/openDeviceSettings';
import { requestPermission } from '@/services/permissions/requestPermission';

/** The messages with which a page asks for the position: after a press, or by itself when it loads. */
const ON_PRESS = 'getCurrentLocation';
const ON_LOAD = 'getCurrentLocationOnLoad';

async function answer({ data }: PageMessage, webViewRef: WebViewRef): Promise<void> {
  const request: unknown = JSON.parse(data);
  if (request !== ON_PRESS && request !== ON_LOAD) return;

  const status = await checkPermissions('location');
  // After a refusal, reading the position would ask for the permission again.
  if (status === 'denied' && !(await requestPermission('location'))) return;
  if (status === 'blocked' && request === ON_PRESS) openDeviceSettings('location');

  const { latitude, longitude } = (await location.getCurrentPosition()).coords;
  const position = { lat: String(latitude), lng: String(longitude) };
  webViewRef.current?.injectJavaScript(postToPage(JSON.stringify(position)));
}

/** Tells a page of the web site where the phone is, if it asks and may know. */
export function onRequestLocationMessage(event: PageMessage, webViewRef: WebViewRef): void {
  answer(event, webViewRef).catch(() => {
    // Other messages are not JSON. Without a position the page stays as it is.
  });
}
