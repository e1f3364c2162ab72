import { useEventListener } from 'expo';
import { setVideoCacheSizeAsync, useVideoPlayer, VideoView } from 'expo-video';
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { device } from './device';
import type { LimitVideoCache, VideoProps } from './video.types';

/** Seconds between two progress reports. */
const PROGRESS_SECONDS = 0.25;

/** The player can open items of the iOS photo library only by their newer `ph://` address. */
const playableAddress = (address: string) => address.replace(/^assets-library:.*[?&]id=([^&]*).*$/, 'ph://$1');

/** Without a cache, Android downloads a video again for every loop. Playlists may change, so they are not cached. */
const isCacheable = (address: string) => device.os === 'android' && /^https:(?!.*\.m3u8)/.test(address);

const MAX_CACHE_BYTES = 200_000_000;

export const limitVideoCache: LimitVideoCache = () => {
  // Rejects while a video is playing. That does no harm: the phone remembers the size that was set before.
  if (device.os === 'android') setVideoCacheSizeAsync(MAX_CACHE_BYTES).catch(() => {});
};

/** Starts by itself and plays in a loop, with sound even when the phone is in silent mode. */
export function Video({
  source,
  poster,
  fit = 'contain',
  muted = false,
  controls = false,
  playsInBackground = false,
  onLoad,
  onProgress,
  onSeek,
  onError,
  style,
}: VideoProps) {
  const [hasFirstFrame, setHasFirstFrame] = useState(false);
  const lastTime = useRef(0);
  const videoSource =
    typeof source === 'string' ? { uri: playableAddress(source), useCaching: isCacheable(source) } : source;
  const player = useVideoPlayer(videoSource, (created) => {
    created.loop = true;
    created.muted = muted;
    // Otherwise the person's music would stop for a video without sound.
    if (muted) created.audioMixingMode = 'mixWithOthers';
    created.staysActiveInBackground = playsInBackground;
    created.timeUpdateEventInterval = PROGRESS_SECONDS;
    created.play();
  });
  useEventListener(player, 'sourceLoad', ({ duration }) => onLoad?.({ duration }));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    const step = currentTime - lastTime.current;
    lastTime.current = currentTime;
    // The player has no event for seeking, but the time jumps.
    if (step < 0 || step > 4 * PROGRESS_SECONDS) onSeek?.({ currentTime });
    else onProgress?.({ currentTime });
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError?.();
  });

  return (
    <View style={style}>
      <VideoView
        contentFit={fit}
        fullscreenOptions={{ enable: false }}
        nativeControls={controls}
        onFirstFrameRender={() => setHasFirstFrame(true)}
        player={player}
        style={StyleSheet.absoluteFill}
      />
      {poster !== undefined && !hasFirstFrame && (
        <Image resizeMode="cover" source={{ uri: poster }} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}
