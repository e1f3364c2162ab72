import { delay } from '@/app/utils/delay';
import { openWebAddress } from '@/app/utils/links';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { NavigationService } from '@/navigation/NavigationService';
import { device } from '@/platform/device';

import { getScreen, textIn, type PushPayload } from './getScreen';

const openPage = (payload: PushPayload) => void openWebAddress(textIn(payload, 'url'), { alsoStores: true });

function openScreen(payload: PushPayload): void {
  if (payload.type === 'signup') void navigateToAuth();
  else NavigationService.navigate(getScreen(payload));
}

/**
 * Opens the activity list. From another tab it shows only with the next picture, and a screen that is asked
 * for before then opens in the tab that is left. An app that is still starting takes as long as it needs.
 */
async function openActivity(): Promise<void> {
  NavigationService.navigate({ name: 'Activity' });
  for (let looks = 0; looks < 40 && NavigationService.getRouteName() !== 'Activity';) {
    if (NavigationService.getNavigationState()) looks += 1;
    await delay(50);
  }
}

/** Opens what a message of the product's own servers, or of the chat, is about. */
export async function handleServerGeneratedPushNotif(data: PushPayload): Promise<void> {
  if (!data.type || data.type === 'action') await openActivity();
  if (data.type === 'redirect') openPage(data);

  const chat = device.os === 'ios' ? data.stream : data;
  const channelId = textIn(chat, 'type') === 'message.new' && textIn(chat, 'channel_id');
  if (channelId) NavigationService.navigate({ name: 'Chat', params: { channelId } });
  else openScreen(data);
}

/** Follows a click on a campaign, whether it came as a push or was shown in the app. */
export function handleMoEngageClick(payload?: PushPayload | null): void {
  if (!payload?.type) return;
  if (payload.type === 'redirect') openPage(payload);
  else openScreen(payload);
}
