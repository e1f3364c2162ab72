import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { askInTurn } from './askInTurn';
import { device } from './device';
import type { PushMessage, PushOptions, PushService } from './push.types';
import { campaignOf, messageOf, type TaskMessage } from './pushMessage';

/**
 * A message that arrives while the app is in use shows as any other, so that it can be tapped. One without words
 * brings data for the app, or a campaign that the marketing platform shows by itself.
 */
const handlerFor = ({ isSeen }: PushOptions): Notifications.NotificationHandler => ({
  async handleNotification(notification) {
    const { title, body } = notification.request.content;
    const isNews = !isSeen(messageOf(notification, false).data);
    const isShown = isNews && Boolean(title || body);
    return { shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: isNews };
  },
});

const lastTapped = () => {
  const response = Notifications.getLastNotificationResponse();
  return response && messageOf(response.notification, true);
};

let subscriptions: { remove(): void }[] = [];
const tapped = new Set<string>();

/** Once for each token: the answer to a request is announced like a new token, too. */
function tokenReport({ onRegister }: PushOptions) {
  let reported: string | undefined;
  return ({ data }: { data: unknown }) => {
    const token = String(data);
    if (token === reported) return;
    reported = token;
    onRegister({ token });
  };
}

const CAMPAIGNS = 'campaigns';

/**
 * Android starts the app's code without a screen for messages that no listener hears. The entry calls `configure`
 * while it loads, so the task is there in time.
 */
async function hearCampaigns({ onNotification }: PushOptions): Promise<void> {
  defineTask<TaskMessage>(CAMPAIGNS, async ({ data }) => {
    const campaign = campaignOf(data);
    if (campaign) onNotification(campaign);
  });
  await Notifications.registerTaskAsync(CAMPAIGNS);
}

/** iPhones ask for the number on the app's icon, too. Android covers the app even when there is nothing to ask. */
async function requestPermission(): Promise<void> {
  const isAllowed = device.os === 'android' && (await Notifications.getPermissionsAsync()).granted;
  if (!isAllowed) await Notifications.requestPermissionsAsync();
}

export const push: PushService = {
  configure(options) {
    const { onNotification, onRegistrationError, requestPermissions } = options;
    const report = tokenReport(options);
    Notifications.setNotificationHandler(handlerFor(options));
    /** The tap that started the app is both kept and announced. */
    const deliverTapped = (message: PushMessage | null) => {
      if (!message || tapped.has(message.id)) return;
      tapped.add(message.id);
      onNotification(message);
      // A restart of the app's code alone would find it again.
      Notifications.clearLastNotificationResponse();
    };

    for (const subscription of subscriptions) subscription.remove();
    subscriptions = [
      Notifications.addNotificationReceivedListener((message) => onNotification(messageOf(message, false))),
      Notifications.addNotificationResponseReceivedListener(({ notification }) =>
        deliverTapped(messageOf(notification, true)),
      ),
      Notifications.addPushTokenListener(report),
    ];
    deliverTapped(lastTapped());
    if (device.os === 'android') hearCampaigns(options).catch(onRegistrationError);

    const register = async () => {
      if (requestPermissions) await askInTurn(requestPermission);
      report(await Notifications.getDevicePushTokenAsync());
    };
    register().catch(onRegistrationError);
  },
  getInitialNotification: async () => lastTapped(),
  async setBadgeCount(count) {
    await Notifications.setBadgeCountAsync(count);
  },
  async clear() {
    await Notifications.dismissAllNotificationsAsync();
    await Notifications.setBadgeCountAsync(0);
  },
  async deleteToken() {
    await Notifications.unregisterForNotificationsAsync();
    return device.os === 'android';
  },
};
