import { links } from './links';
import type { OpenMapApps } from './mapApps.types';

/** A browser has no map apps; a web page with a map stands in for them. */
export const openMapApps: OpenMapApps = ({ latitude, longitude }) =>
  links.open(`https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=17/${latitude}/${longitude}`);
