/*
 * Starts the app: the splash screen is kept and the fonts are added before the root component is
 * registered.
 */
import { appEntry } from '@/platform/appEntry';
import { addFonts } from '@/platform/fonts';
import { keepSplash } from '@/platform/splash';
import { configure as startPushMessages } from '@/services/push';

import { App } from './start/App';
import { prefetchFeed } from './start/prefetchFeed';

keepSplash();
addFonts();
// Starting up does not ask the user for permission to send notifications.
startPushMessages({ requestPermissions: false });
appEntry.registerRoot('zvlmobile', App);
// Not awaited, so drawing does not depend on it.
void prefetchFeed();
