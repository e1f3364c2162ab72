import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderWithStore } from '@test/renderApp';

import { shownNavigationBar } from '@/platform/androidNavigationBar.web';
import { getLatestHistory } from '@/tracking/analytics';

import { VideoContainer } from './VideoContainer';

const media = { _id: 'v', path: 'still.jpg', type: 'video/mp4', video: { path: 'clip.mp4', duration: 90 } };

/** Fires an event of the browser's video player. */
const report = (event: 'onTimeUpdate' | 'onSeeking', currentTime: number) =>
  act(() => screen.UNSAFE_getByType('video' as never).props[event]({ currentTarget: { currentTime } }));

test('each viewing of a video reports the time watched, without the parts that were skipped', () => {
  const onDismissFullscreen = jest.fn();
  renderWithStore(
    <VideoContainer
      entityId="r"
      entityType="general"
      feedType="country"
      media={media}
      onDismissFullscreen={onDismissFullscreen}
      reviewIndex={0}
      screenName="feed"
    />,
  );
  const lastEvent = () => getLatestHistory()[0];

  fireEvent.press(screen.getByLabelText('play video'));
  expect(lastEvent()).toMatchObject({
    event: 'play video',
    data: { start_time: 0, video_duration: 90, list_index: 0 },
  });
  report('onTimeUpdate', 5);
  report('onSeeking', 60);
  report('onTimeUpdate', 62);
  fireEvent.press(screen.getByLabelText('close'));
  expect(lastEvent()).toMatchObject({ event: 'dismiss video', data: { start_time: 0, end_time: 62, watch_time: 7 } });
  expect(onDismissFullscreen).toHaveBeenLastCalledWith({ endTime: 62 });

  fireEvent.press(screen.getByLabelText('play video'));
  fireEvent.press(screen.getByLabelText('close'));
  expect(lastEvent()).toMatchObject({ data: { start_time: 62, end_time: 62, watch_time: 0 } });
});

test('a video that fails to load can be retried, and Android’s navigation bar is black while it is open', () => {
  renderWithStore(<VideoContainer media={media} />);
  fireEvent.press(screen.getByLabelText('play video'));
  expect(shownNavigationBar.isBlack).toBe(true);
  act(() => screen.UNSAFE_getByType('video' as never).props.onError());
  fireEvent.press(screen.getByText('Retry'));
  expect(screen.UNSAFE_getByType('video' as never)).toBeTruthy();
  fireEvent.press(screen.getByLabelText('close'));
  expect(shownNavigationBar.isBlack).toBe(false);
});

test('a video that belongs to no post sends no events to analytics', () => {
  const before = getLatestHistory();
  renderWithStore(<VideoContainer fullscreenOnStart media={media} />);
  fireEvent.press(screen.getByLabelText('close'));
  expect(getLatestHistory()).toEqual(before);
});
