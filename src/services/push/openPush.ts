import { openWebAddress } from '@/app/utils/links';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { type AnyDestination, NavigationService } from '@/navigation/NavigationService';
import { device } from '@/platform/device';

import { activity, getScreen, textIn, type PushPayload } from './getScreen';

const openPage = (payload: PushPayload) => void openWebAddress(textIn(payload, 'url'), { alsoStores: true });

function openScreen(payload: PushPayload): void {
  if (payload.type === 'signup') void navigateToAuth();
  else NavigationService.navigate(getScreen(payload));
}

/** The conversation that a push message is about. iPhones get only its `cid`, which is "type:id". */
export function chatChannelOf(data: PushPayload): string | undefined {
  const chat = device.os === 'ios' ? data.stream : data;
  if (textIn(chat, 'type') !== 'message.new') return undefined;
  return textIn(chat, 'channel_id') ?? textIn(chat, 'cid')?.split(':')[1];
}

function chatTarget(data: PushPayload): AnyDestination | undefined {
  const channelId = chatChannelOf(data);
  return channelId ? { name: 'Chat', params: { channelId } } : undefined;
}

/**
 * Opens what a push message from the product's servers or the chat is about. If another member has done something, the
 * activity list opens first, and the page above it.
 */
export function handleServerGeneratedPushNotif(data: PushPayload): void {
  // The address opens outside of the app, and the app itself goes on to the activity list.
  if (data.type === 'redirect') openPage(data);
  const chat = chatTarget(data);
  if (!data.type || data.type === 'action') NavigationService.navigate(activity, chat ?? getScreen(data));
  else if (chat) NavigationService.navigate(chat);
  else openScreen(data);
}

/** Follows a click on a campaign, whether it came as a push or was shown in the app. */
export function handleMoEngageClick(payload?: PushPayload | null): void {
  if (!payload?.type) return;
  if (payload.type === 'redirect') openPage(payload);
  else openScreen(payload);
}
