import { ActionSheetIOS, Linking } from 'react-native';

import { device } from './device';
import type { Destination, OpenMapApps } from './mapApps.types';

interface MapApp {
  name: string;
  address: string;
}

const appleMaps = (place: string, title: string): MapApp => ({
  name: 'Apple Maps',
  address: `https://maps.apple.com/?ll=${place}&q=${title}`,
});

/** `app.config.ts` lists this scheme. Otherwise iOS would not say whether the app is installed. */
const googleMaps = (place: string, title: string): MapApp => ({
  name: 'Google Maps',
  address: `comgooglemaps://?q=${place}(${title})&center=${place}`,
});

/** Lets the person choose an app; undefined when they cancel. */
const choose = (apps: MapApp[], cancelText: string) =>
  new Promise<MapApp | undefined>((resolve) => {
    const options = [...apps.map(({ name }) => name), cancelText];
    ActionSheetIOS.showActionSheetWithOptions({ options, cancelButtonIndex: apps.length }, (index) =>
      resolve(apps[index]),
    );
  });

async function openOnIOS(place: string, title: string, cancelText: string): Promise<void> {
  const [apple, google] = [appleMaps(place, title), googleMaps(place, title)];
  const hasGoogle = await Linking.canOpenURL(google.address).catch(() => false);
  const chosen = hasGoogle ? await choose([apple, google], cancelText) : apple;
  if (chosen) await Linking.openURL(chosen.address);
}

/** Android asks by itself which of the apps to take. */
async function openOnAndroid(place: string, title: string): Promise<void> {
  try {
    await Linking.openURL(`geo:${place}?q=${place}(${title})`);
  } catch {
    await Linking.openURL(`https://www.google.com/maps/search/?api=1&query=${place}`);
  }
}

export const openMapApps: OpenMapApps = async ({ latitude, longitude, title, cancelText }: Destination) => {
  const place = `${latitude},${longitude}`;
  // The apps expect the title in round brackets, so it must not contain any.
  const name = encodeURIComponent(title.replace(/\s*[()]\s*/g, ' ').trim());
  if (device.os === 'ios') await openOnIOS(place, name, cancelText);
  else await openOnAndroid(place, name);
};
