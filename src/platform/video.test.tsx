/*
 * Checks which videos are cached and when the cache gets its limit. Only the native module is
 * replaced, so the library's own code runs between the component and the fake, and `setOs` picks
 * the platform for each case.
 */
import { render } from '@testing-library/react-native';

import { setOs } from './device.web';
import { limitVideoCache, Video } from './video.tsx';

const mockPhone = { player: jest.fn(), setVideoCacheSizeAsync: jest.fn() };

jest.mock('expo-video/build/NativeVideoModule', () => ({
  setVideoCacheSizeAsync: (size: number) => mockPhone.setVideoCacheSizeAsync(size),
  VideoPlayer: class extends globalThis.expo.SharedObject {
    constructor(source: object) {
      super();
      mockPhone.player(source);
    }
    /**
     * The component starts each new player at once, so the fake needs this method.
     */
    play() {}
  },
}));

const film = 'https://films.example/soup.mp4';

// Keeps the platform of one test from leaking into the next.
afterEach(() => setOs('android'));

// The stream's address goes on after `.m3u8`, which shows that a query does not hide a playlist.
test.each([
  ['a video', 'android', film, true],
  ['a stream, whose parts may change,', 'android', 'https://films.example/soup.m3u8?clientBandwidthHint=20', false],
  ['a file on the phone', 'android', 'file:///soup.mp4', false],
  ['a video', 'ios', film, false],
] as const)('%s on %s (%s) is cached: %s', (_, os, source, useCaching) => {
  setOs(os);
  render(<Video source={source} />);
  expect(mockPhone.player).toHaveBeenLastCalledWith({ uri: source, useCaching });
});

test('the video cache is limited on Android only, and a failure to set its size does no harm', async () => {
  mockPhone.setVideoCacheSizeAsync.mockRejectedValue(new Error('Cannot clear cache while there are active players'));
  for (const os of ['ios', 'android'] as const) {
    setOs(os);
    limitVideoCache();
  }
  // One call for two platforms: iOS made none. The mock rejects that call, so the rejection has to
  // be caught.
  expect(mockPhone.setVideoCacheSizeAsync.mock.calls).toEqual([[200_000_000]]);
});
