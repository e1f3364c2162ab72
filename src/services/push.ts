import { appState } from '@/platform/appState';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/push.types';
import { settings } from '@/platform/settings';
import { selectReview } from '@/state/reviews/selectors';
import { store } from '@/state/store';
import { selectViewerId } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';

import { isConversationVisible } from './chat/sending';
import { acceptNotifications } from './push/acceptNotifications';
import { dropFormerToken } from './push/forgetDevice';
import { type PushPayload, textIn } from './push/getScreen';
import { chatChannelOf, handleMoEngageClick, handleServerGeneratedPushNotif } from './push/openPush';
import { showTransactionSuccess } from './push/showTransactionSuccess';
import { fetchOne } from './reviews/lists';

export { handleMoEngageClick };

/** The steps that were done already, each with the id of its message. */
const handled = new Set<string>();

/** Runs each step once per message. A message can come again when it is tapped, and when the app starts or returns. */
function once(step: 'shown' | 'opened', { id }: PushMessage, action: () => void): void {
  const name = `${step} ${id}`;
  if (handled.has(name)) return;
  handled.add(name);
  action();
}

/** Starts the marketing library first: Android needs that, and a message may come before the first screen does it. */
function tellMarketing(tell: () => void): void {
  quietly(() => {
    marketing.onPushClicked(handleMoEngageClick);
    marketing.initialise(settings.moEngageAppKey);
    tell();
  });
}

/** On Android the marketing library shows the message and reports the tap on it. On iOS the system does both. */
function handleCampaign(message: PushMessage, isOpened: boolean): void {
  const { data } = message;
  if (device.os === 'android') {
    once('shown', message, () => tellMarketing(() => marketing.passPushPayload(data)));
    return;
  }
  const { moe_inapp: isShownInApp, screenData } = Object(data.moengage);
  const pairs = screenData ?? Object(data.app_extra).screenData;
  if (isOpened && !isShownInApp) once('opened', message, () => handleMoEngageClick(Object(pairs)));
}

/** Tells a buyer that the payment has arrived. Also refreshes the cards of the listing, which is sold now. */
function showPurchase(data: PushPayload): void {
  showTransactionSuccess(data);
  const listingId = textIn(data, 'listingId');
  if (listingId && selectReview(store.getState(), listingId)) void store.dispatch(fetchOne(listingId));
}

/** Shows or opens what a message brings, once per message, whichever way it comes. */
export function onNotificationCallback(message: PushMessage): void {
  const { data, foreground, userInteraction, selfHandled, finish } = message;
  const isOpened = !foreground || userInteraction;
  if (selfHandled) {
    // The app has shown it already.
  } else if (data.push_from === 'moengage' || data.moengage) {
    handleCampaign(message, isOpened);
  } else {
    // This goes to a member who has bought a listing: the purchase earns them impact credits.
    if (data.type === 'impactCreditReceived') once('shown', message, () => showPurchase(data));
    if (isOpened) once('opened', message, () => handleServerGeneratedPushNotif(data));
  }
  finish?.('noData');
}

const ignoreFailure = (work: Promise<unknown>) => void work.catch(() => {});

/** Registers this phone for the viewer. Without a stored token, one is requested, but no permission is asked for. */
async function registerViewer(): Promise<void> {
  if (!selectViewerId(store.getState())) return;
  const token = await store.dispatch(acceptNotifications()).unwrap();
  if (!token) configure({ requestPermissions: false });
}

/**
 * If the last log-out could not withdraw the former member's push token, does so now, and registers the viewer with a
 * new one. Resolves with whether that was necessary.
 */
async function replaceFormerToken(): Promise<boolean> {
  const hadFormerToken = await dropFormerToken();
  if (hadFormerToken) await registerViewer();
  return hadFormerToken;
}

/** Called with the phone's push token, when the system has issued it. */
async function handlePushTokenRegistration({ token }: { token: string }): Promise<void> {
  // If it has to be replaced, the given token is still the former member's.
  if (await replaceFormerToken()) return;
  void store.dispatch(acceptNotifications(token));
  if (device.os === 'android') tellMarketing(() => marketing.passPushToken(token));
}

let knownViewer: string | undefined;

/** Registers this phone for a member who has just logged in, once a former member gets no more messages here. */
function onViewerChange(): void {
  const viewerId = selectViewerId(store.getState());
  if (viewerId === knownViewer) return;
  knownViewer = viewerId;
  if (viewerId) ignoreFailure(dropFormerToken().then(registerViewer));
}

/** If a tap on a message has opened the app, handles that message. */
async function openLaunchMessage(): Promise<void> {
  const message = await push.getInitialNotification();
  if (message) onNotificationCallback(message);
}

/** When the app comes to the front: opens the message that was tapped for this, and finishes the last log-out. */
function catchUp(state: string | null): void {
  if (state !== 'active') return;
  ignoreFailure(openLaunchMessage());
  ignoreFailure(replaceFormerToken());
}

let isSubscribed = false;

/** Starts push messages; called again once the user has allowed them. */
export function configure({ requestPermissions = true } = {}): void {
  if (!isSubscribed) {
    store.subscribe(onViewerChange);
    appState.onChange(catchUp);
  }
  isSubscribed = true;
  push.configure({
    onRegister: (registration) => ignoreFailure(handlePushTokenRegistration(registration)),
    onRegistrationError: () => {},
    onNotification: onNotificationCallback,
    // The chat service also sends messages of the conversation that is open.
    isSeen: (data) => isConversationVisible(chatChannelOf(data)),
    requestPermissions,
  });
}
