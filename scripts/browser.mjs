/*
 * Lists candidate paths from the environment and two fixed macOS places, and returns the first
 * that exists, or undefined.
 */
import { existsSync } from 'node:fs';
import path from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];
const places = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** The Chromium that the journeys drive: `CHROMIUM`, else one on the path. */
export function findBrowser() {
  const onPath = (process.env.PATH ?? '')
    .split(path.delimiter)
    .flatMap((folder) => names.map((name) => path.join(folder, name)));
  // A CHROMIUM that names no existing file is passed over, and the search goes on.
  return [process.env.CHROMIUM, ...onPath, ...places].find((place) => place && existsSync(place));
}
