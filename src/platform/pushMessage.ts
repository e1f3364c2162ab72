import type {
  FirebaseRemoteMessage,
  Notification,
  NotificationRequest,
  NotificationResponse,
} from 'expo-notifications';

import type { PushMessage } from './push.types';

/** What Android gives to a background task: every message, and every button that is pressed on a shown message. */
export type TaskMessage = FirebaseRemoteMessage | NotificationResponse;

/** The data that the server sent. The library puts it into different fields on iOS and Android. */
function payloadOf({ content, trigger }: NotificationRequest): Record<string, unknown> {
  const sent = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return sent?.payload ?? sent?.remoteMessage?.data ?? content.data ?? {};
}

/** Contains the date, since a repeated reminder always has the same identifier. */
const idOf = (identifier: string | null, date: number) => `${identifier} ${date}`;

const isSelfHandled = (data: Record<string, unknown>) => String(data.selfHandled) === 'true';

export function messageOf({ date, request }: Notification, isTapped: boolean): PushMessage {
  const data = payloadOf(request);
  return {
    id: idOf(request.identifier, date),
    foreground: !isTapped,
    userInteraction: isTapped,
    selfHandled: isSelfHandled(data),
    data,
    message: request.content.body ?? '',
  };
}

/**
 * Returns the message if it is a campaign of the marketing platform. All others are shown by the system, or reach the
 * listeners. While the app is in use the listeners get campaigns, too, and `messageOf` gives them the same id.
 */
export function campaignOf(taskMessage: TaskMessage): PushMessage | undefined {
  if ('actionIdentifier' in taskMessage || taskMessage.data.push_from !== 'moengage') return undefined;
  const { data, messageId, sentTime } = taskMessage;
  return {
    id: idOf(data.tag ?? messageId, sentTime),
    foreground: false,
    userInteraction: false,
    selfHandled: isSelfHandled(data),
    data,
    message: '',
  };
}
