/*
 * Checks that one Android message gets the same id whether it passes through `campaignOf` in the
 * background task or through `messageOf` in the listeners, so that both reports can be recognised
 * as one. `arrive` builds both shapes from the same data, and the tests feed each function the
 * shape it takes.
 */
import type { FirebaseRemoteMessage, Notification } from 'expo-notifications';

import { campaignOf, messageOf, type TaskMessage } from './pushMessage';

/** One message as Android's push library describes it to the background task, and to the listeners of an app in use. */
function arrive(data: Record<string, string>) {
  const remoteMessage = {
    messageId: '0:17%a',
    sentTime: 1_700_000_000_123,
    data,
    notification: null,
  } as FirebaseRemoteMessage;
  // The date repeats `sentTime` and the identifier is the tag or else the message's id, the same
  // parts that `campaignOf` joins. With the tag, both ids become "offers 1700000000123".
  const notification = {
    date: remoteMessage.sentTime,
    request: {
      identifier: data.tag ?? remoteMessage.messageId,
      trigger: { type: 'push', remoteMessage },
      content: { title: null, body: null, data },
    },
  } as unknown as Notification;
  return { remoteMessage, notification };
}

test.each<Record<string, string>>([{}, { tag: 'offers' }])(
  'a campaign with %j has the same id in the background task and in the listeners',
  (more) => {
    const data = { push_from: 'moengage', gcm_title: 'Green week', ...more };
    const { remoteMessage, notification } = arrive(data);
    const { id } = messageOf(notification, false);
    expect(campaignOf(remoteMessage)).toMatchObject({ id, data, userInteraction: false });
  },
);

test('the background task ignores pressed buttons and messages that are no campaign', () => {
  const { remoteMessage, notification } = arrive({ type: 'action', actionType: 'likeReviewSuccess' });
  const pressedButton: TaskMessage = {
    actionIdentifier: 'reply',
    notification: arrive({ push_from: 'moengage' }).notification,
  };
  // The first has no `push_from`. The second comes from "moengage", but its `actionIdentifier`
  // already rules it out.
  expect([remoteMessage, pressedButton].map(campaignOf)).toEqual([undefined, undefined]);
  expect(messageOf(notification, true)).toMatchObject({
    userInteraction: true,
    data: { actionType: 'likeReviewSuccess' },
  });
});
