import { LOG_OUT } from '../auth/actionTypes';
import type { ActivityNotificationRecord } from '../records/activity';
import { makeStore } from '../store';
import * as types from './actionTypes';
import { getNotificationsCountAfterTime, hasNewNotification } from './newNotifications';
import { selectNotifications } from './selectors';

const notification = (_id: string, more: object = {}): ActivityNotificationRecord => ({
  _id,
  type: 'followSuccess',
  createdAt: '2024-05-01T10:00:00.000Z',
  ...more,
});

const received = (...data: ActivityNotificationRecord[]) =>
  ({ type: types.RECEIVED_NOTIFICATIONS_INDEX, data }) as const;

function start(...first: ActivityNotificationRecord[]) {
  const { dispatch, getState } = makeStore();
  dispatch(received(...first));
  return { dispatch, list: () => selectNotifications(getState()), state: () => getState().notifications };
}

test('new notifications are added in front, known ones are updated in place, and a log-out removes all', () => {
  const { dispatch, list, state } = start(notification('b'), notification('a'));
  dispatch(received(notification('c'), notification('a', { comment: 'renewed' })));
  expect(list().map(({ _id }) => _id)).toEqual(['c', 'b', 'a']);
  expect(list()[2]?.comment).toBe('renewed');

  const before = list();
  dispatch({ type: types.FETCHING_NOTIFICATIONS_INDEX });
  dispatch({ type: types.ERROR_FETCHING_NOTIFICATIONS_INDEX });
  expect(state().index).toMatchObject({ isLoading: false, error: true });
  dispatch({ type: types.RECEIVED_NOTIFICATIONS_INDEX });
  dispatch(received());
  expect(state().index).toMatchObject({ isLoading: false, error: false });
  expect(list()).toBe(before);

  dispatch({ type: LOG_OUT });
  expect(state()).toEqual({ all: {}, index: { isLoading: false, items: [], error: false } });
});

test('older notifications from a late answer are placed below newer ones', () => {
  const at = (hour: string) => notification(hour, { createdAt: `2024-05-01T${hour}:00:00.000Z` });
  const { dispatch, list } = start(at('12'));
  dispatch(received(at('12'), at('11'), at('10')));
  expect(list().map(({ _id }) => _id)).toEqual(['12', '11', '10']);
});

test('a new username replaces the old one in all notifications, but changes no similar names', () => {
  const ada = { _id: 'ada1', username: 'a.da' };
  const bob = { _id: 'bob1', username: 'bob' };
  const { dispatch, list } = start(
    notification('1', { sender: ada, receiver: bob, comment: 'Thanks @a.da! Not @a.da-2, @a.dam or @axda.' }),
    notification('2', { sender: bob, receiver: ada, review: { _id: 'r', type: 'dish', user: ada } }),
  );
  dispatch({ type: 'UPDATED_USERNAME', _id: 'ada1', oldUsername: 'a.da', newUsername: 'lady$&' });
  expect(list()).toMatchObject([
    { sender: { username: 'lady$&' }, receiver: bob, comment: 'Thanks @lady$&! Not @a.da-2, @a.dam or @axda.' },
    { sender: bob, receiver: { username: 'lady$&' }, review: { user: { username: 'lady$&' } } },
  ]);
});

test('a notification is new if it came after the last visit', () => {
  const at = (minute: string) => notification(minute, { createdAt: `2024-05-01T10:${minute}:00.000Z` });
  const checked = '2024-05-01T12:10:00.000+02:00';
  expect(hasNewNotification([at('11'), at('09')], checked)).toBe(true);
  expect(hasNewNotification([at('10'), at('11')], checked)).toBe(false);
  expect(hasNewNotification([at('11')], undefined)).toBe(false);
  expect(hasNewNotification([], checked)).toBe(false);
  expect(getNotificationsCountAfterTime([at('12'), at('12'), at('11'), at('10')], checked)).toBe(2);
  expect(getNotificationsCountAfterTime([at('12')], undefined)).toBe(0);
});
