import { ActionSheetIOS, Linking } from 'react-native';

import { device } from './device';
import type { Destination, OpenMapApps } from './mapApps.types';

interface MapApp {
  name: string;
  url: string;
}

const appleMaps = (position: string, title: string): MapApp => ({
  name: 'Apple Maps',
  url: `https://maps.apple.com/?ll=${position}&q=${title}`,
});

/** `app.config.ts` lists this scheme. Otherwise iOS would not say whether the app is installed. */
const googleMaps = (position: string, title: string): MapApp => ({
  name: 'Google Maps',
  url: `comgooglemaps://?q=${position}(${title})&center=${position}`,
});

/** Lets the person choose an app; undefined when they cancel. */
const choose = (apps: MapApp[], cancelText: string) =>
  new Promise<MapApp | undefined>((resolve) => {
    const options = [...apps.map(({ name }) => name), cancelText];
    ActionSheetIOS.showActionSheetWithOptions({ options, cancelButtonIndex: apps.length }, (index) =>
      resolve(apps[index]),
    );
  });

async function openOnIOS(position: string, title: string, cancelText: string): Promise<void> {
  const [apple, google] = [appleMaps(position, title), googleMaps(position, title)];
  const hasGoogle = await Linking.canOpenURL(google.url).catch(() => false);
  const chosen = hasGoogle ? await choose([apple, google], cancelText) : apple;
  if (chosen) await Linking.openURL(chosen.url);
}

/** Android itself asks which app to use. */
async function openOnAndroid(position: string, title: string): Promise<void> {
  try {
    await Linking.openURL(`geo:${position}?q=${position}(${title})`);
  } catch {
    await Linking.openURL(`https://www.google.com/maps/search/?api=1&query=${position}`);
  }
}

export const openMapApps: OpenMapApps = async ({ latitude, longitude, title, cancelText }: Destination) => {
  const position = `${latitude},${longitude}`;
  // The apps expect the title in round brackets, so it must not contain any.
  const name = encodeURIComponent(title.replace(/\s*[()]\s*/g, ' ').trim());
  if (device.os === 'ios') await openOnIOS(position, name, cancelText);
  else await openOnAndroid(position, name);
};
