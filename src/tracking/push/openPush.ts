import { openWebAddress } from '@/app/utils/links';
import { NavigationService } from '@/navigation/NavigationService';
import { device } from '@/platform/device';
import { navigateToAuth } from '@/services/auth/navigateToAuth';

import { getScreen, textIn, type PushPayload } from './getScreen';

const openPage = (payload: PushPayload) => void openWebAddress(textIn(payload, 'url'), { alsoStores: true });

function openScreen(payload: PushPayload): void {
  if (payload.type === 'signup') void navigateToAuth();
  else NavigationService.navigate(getScreen(payload));
}

/** Opens what a message of the product's own servers, or of the chat, is about. */
export function handleServerGeneratedPushNotif(data: PushPayload): void {
  if (!data.type || data.type === 'action') NavigationService.navigate({ name: 'Activity' });
  if (data.type === 'redirect') openPage(data);

  const chat = device.os === 'ios' ? data.stream : data;
  const channelId = textIn(chat, 'type') === 'message.new' && textIn(chat, 'channel_id');
  if (channelId) NavigationService.navigate({ name: 'Chat', params: { channelId } });
  else openScreen(data);
}

/** Follows a click on a campaign, whether it came as a push or was shown in the app. */
export function handleMoEngageClick(payload: PushPayload = {}): void {
  if (!payload.type) return;
  if (payload.type === 'redirect') openPage(payload);
  else openScreen(payload);
}
