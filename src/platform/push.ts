import * as Notifications from 'expo-notifications';

import type { PushMessage, PushOptions, PushService } from './push.types';

// A message that arrives while the app is in use shows as any other, so that it can be tapped. One without
// words brings data for the app, or a campaign that the marketing platform shows by itself.
Notifications.setNotificationHandler({
  async handleNotification({ request: { content } }) {
    const hasWords = Boolean(content.title || content.body);
    return { shouldShowBanner: hasWords, shouldShowList: hasWords, shouldPlaySound: hasWords, shouldSetBadge: true };
  },
});

/** What the server sent: the library puts it in another place on each system. */
function payloadOf({ content, trigger }: Notifications.NotificationRequest): Record<string, unknown> {
  const sent = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return sent?.payload ?? sent?.remoteMessage?.data ?? content.data ?? {};
}

function messageOf({ date, request }: Notifications.Notification, isTapped: boolean): PushMessage {
  const data = payloadOf(request);
  return {
    // A repeated reminder keeps its identifier.
    id: `${request.identifier} ${date}`,
    foreground: !isTapped,
    userInteraction: isTapped,
    selfHandled: String(data.selfHandled) === 'true',
    data,
    message: request.content.body ?? '',
  };
}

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

export const push: PushService = {
  configure(options) {
    const { onNotification, onRegistrationError, requestPermissions } = options;
    const report = tokenReport(options);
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

    const register = async () => {
      if (requestPermissions) await Notifications.requestPermissionsAsync();
      report(await Notifications.getDevicePushTokenAsync());
    };
    register().catch(onRegistrationError);
  },
  getInitialNotification: async () => lastTapped(),
  async setBadgeCount(count) {
    await Notifications.setBadgeCountAsync(count);
  },
  deleteToken: () => Notifications.unregisterForNotificationsAsync(),
};
