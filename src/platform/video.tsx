import { useEventListener } from 'expo';
import { setVideoCacheSizeAsync, useVideoPlayer, VideoView } from 'expo-video';
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { device } from './device';
import type { LimitFilms, VideoProps } from './video.types';

/** Seconds between two progress reports. */
const INTERVAL = 0.25;

/** The player opens items of an iOS library by their newer address alone. */
const playable = (address: string) => address.replace(/^assets-library:.*[?&]id=([^&]*).*$/, 'ph://$1');

/** Android would load a film anew each time round. It never learns of a change in what it keeps, such as a playlist. */
const isKept = (address: string) => device.os === 'android' && /^https:(?!.*\.m3u8)/.test(address);

const MOST_BYTES = 200_000_000;

export const limitFilms: LimitFilms = () => {
  // It rejects while a film plays, and the phone remembers the last size.
  if (device.os === 'android') setVideoCacheSizeAsync(MOST_BYTES).catch(() => {});
};

/** Plays at once and again and again, also when the phone is silent. */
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
  const [hasPicture, setHasPicture] = useState(false);
  const last = useRef(0);
  const film = typeof source === 'string' ? { uri: playable(source), useCaching: isKept(source) } : source;
  const player = useVideoPlayer(film, (created) => {
    created.loop = true;
    created.muted = muted;
    // Otherwise the person's music would stop for a film without sound.
    if (muted) created.audioMixingMode = 'mixWithOthers';
    created.staysActiveInBackground = playsInBackground;
    created.timeUpdateEventInterval = INTERVAL;
    created.play();
  });
  useEventListener(player, 'sourceLoad', ({ duration }) => onLoad?.({ duration }));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    const step = currentTime - last.current;
    last.current = currentTime;
    // The player does not tell a jump from playing on.
    if (step < 0 || step > 4 * INTERVAL) onSeek?.({ currentTime });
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
        onFirstFrameRender={() => setHasPicture(true)}
        player={player}
        style={StyleSheet.absoluteFill}
      />
      {poster !== undefined && !hasPicture && (
        <Image resizeMode="cover" source={{ uri: poster }} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}
