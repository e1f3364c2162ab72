import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import type { VideoProps } from './video.types';

/** Seconds between two progress reports. */
const INTERVAL = 0.25;

/** The player opens items of an iOS library by their newer address alone. */
const playable = (address: string) => address.replace(/^assets-library:.*[?&]id=([^&]*).*$/, 'ph://$1');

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
  const player = useVideoPlayer(typeof source === 'string' ? playable(source) : source, (created) => {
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
