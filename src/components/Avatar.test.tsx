import { fireEvent, render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';

import { renderWithStore } from '@test/renderApp';

import { monitoringRecorder } from '@/platform/monitoring.web';
import { settings } from '@/platform/settings';
import { makeStore } from '@/state/store';

import { Avatar } from './Avatar';
import { OptimizedImage } from './OptimizedImage';

const site = (file: string) => `${settings.webRootUrl}static/avatars/${file}.png`;
const photo = 'https://pictures.example/robin.jpg';
const image = { path: photo };

const picture = () => screen.UNSAFE_queryByType('img' as never);
const layOut = (label: string, width: number) =>
  fireEvent(screen.getByLabelText(label), 'layout', { nativeEvent: { layout: { width } } });

test.each<[Parameters<typeof Avatar>[0], label: string, source: string]>([
  [{ user: { username: 'robin', avatar: photo } }, '@robin profile image', photo],
  [{ user: { username: 'robin', identity: 'pescatarian' } }, '@robin profile image', site('turnip')],
  [{ user: { username: 'robin', identity: 'constructor' } }, '@robin profile image', site('avocado')],
  [{ user: { _id: 'known', username: 'robin' } }, '@robin profile image', site('radish')],
  [{ brand: { name: 'Oat', image }, user: { username: 'robin' } }, 'Oat image', photo],
  [{}, 'avatar image', site('avocado')],
])('the avatar for %j shows %s', (props, label, source) => {
  const store = makeStore();
  store.dispatch({ type: 'UPDATED_USERS', _id: 'known', value: { username: 'robin', identity: 'vegetarian' } });
  renderWithStore(<Avatar {...props} />, store);
  layOut(label, 48);
  expect(picture()?.props.src).toBe(source);
});

test('a restaurant without a picture shows no avatar, even when a user is given', () => {
  renderWithStore(<Avatar restaurant={{ name: 'Moon' }} user={{ username: 'robin', avatar: photo }} />, makeStore());
  expect(screen.queryByLabelText('avatar')).toBeNull();
  expect(screen.queryByLabelText('@robin profile image')).toBeNull();
});

test('a picture is requested as soon as its width is known, and once more only if it needs a larger size', () => {
  jest.spyOn(PixelRatio, 'getPixelSizeForLayoutSize').mockImplementation((size) => size * 2);
  const stored = `${settings.imageDeliveryPrefix}1/public`;
  render(<OptimizedImage path={stored} style={{ width: '100%' }} />);
  const sources = [0, 90, 100, 130].map((width) => {
    layOut('optimized image', width);
    return picture()?.props.src.split('/').at(-1);
  });
  expect(sources).toEqual([undefined, 'w=240', 'w=240', 'w=480']);
});

test.each([
  ['load', 200],
  ['error', 500],
])('monitoring records the %s of a picture', (event, status) => {
  monitoringRecorder.calls.length = 0;
  render(<OptimizedImage path={photo} style={{ width: 100 }} />);
  layOut('optimized image', 100);
  fireEvent(picture()!, event, { currentTarget: {} });
  expect(monitoringRecorder.calls.map(({ name, given }) => [name, given[0]])).toEqual([
    ['startResource', photo],
    ['stopResource', photo],
  ]);
  expect(monitoringRecorder.calls[1]?.given[1]).toBe(status);
});
