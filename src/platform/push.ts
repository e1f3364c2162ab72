import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import { askInTurn } from './askInTurn';
import { device } from './device';
import type { PushMessage, PushOptions, PushService } from './push.types';
import { campaignOf, messageOf, type TaskMessage } from './pushMessage';

/**
 * Shows messages that arrive while the app is in use, so that they can be tapped. Those without text are not shown:
 * they bring data for the app, or a campaign that the marketing platform shows by itself.
 */
const handlerFor = ({ isSeen }: PushOptions): Notifications.NotificationHandler => ({
  async handleNotification(notification) {
    const { title, body } = notification.request.content;
    const isNew = !isSeen(messageOf(notification, false).data);
    const isShown = isNew && Boolean(title || body);
    return { shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: isNew };
  },
});

const lastTappedMessage = () => {
  const response = Notifications.getLastNotificationResponse();
  return response && messageOf(response.notification, true);
};

let subscriptions: { remove(): void }[] = [];
const deliveredIds = new Set<string>();

/** Reports each token once: the listener for new tokens also gets the one that was just requested. */
function createTokenReporter({ onRegister }: PushOptions) {
  let reported: string | undefined;
  return ({ data }: { data: unknown }) => {
    const token = String(data);
    if (token === reported) return;
    reported = token;
    onRegister({ token });
  };
}

const CAMPAIGN_TASK = 'campaigns';

/**
 * For messages that reach no listener, Android starts the app's code in the background. The app's entry calls
 * `configure` while it loads, so the task is defined in time.
 */
async function listenForCampaigns({ onNotification }: PushOptions): Promise<void> {
  defineTask<TaskMessage>(CAMPAIGN_TASK, async ({ data }) => {
    const campaign = campaignOf(data);
    if (campaign) onNotification(campaign);
  });
  await Notifications.registerTaskAsync(CAMPAIGN_TASK);
}

/**
 * Always asks on iOS, where messages may be allowed without the badge. On Android, asking would cover the app for a
 * moment even if everything is granted.
 */
async function requestPermission(): Promise<void> {
  const isAllowed = device.os === 'android' && (await Notifications.getPermissionsAsync()).granted;
  if (!isAllowed) await Notifications.requestPermissionsAsync();
}

export const push: PushService = {
  configure(options) {
    const { onNotification, onRegistrationError, requestPermissions } = options;
    const report = createTokenReporter(options);
    Notifications.setNotificationHandler(handlerFor(options));
    /** Delivers each tapped message once: the one that started the app is both stored and sent to the listener. */
    const deliverTapped = (message: PushMessage | null) => {
      if (!message || deliveredIds.has(message.id)) return;
      deliveredIds.add(message.id);
      onNotification(message);
      // Otherwise the app would deliver the message again after restarting itself.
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
    deliverTapped(lastTappedMessage());
    if (device.os === 'android') listenForCampaigns(options).catch(onRegistrationError);

    const register = async () => {
      if (requestPermissions) await askInTurn(requestPermission);
      report(await Notifications.getDevicePushTokenAsync());
    };
    register().catch(onRegistrationError);
  },
  getInitialNotification: async () => lastTappedMessage(),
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
