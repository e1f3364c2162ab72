/*
 * Plays videos with the browser's own video element and turns its events into the callbacks that
 * the phones' player also serves. Times are read from the element when an event arrives, so the
 * component keeps no state.
 */
import { Asset } from 'expo-asset';
import type { SyntheticEvent } from 'react';
import { View } from 'react-native';

import type { LimitVideoCache, VideoProps } from './video.types';

type PlayerEvent = SyntheticEvent<HTMLVideoElement>;

/** Browsers limit their cache themselves. */
export const limitVideoCache: LimitVideoCache = () => {};

/**
 * Lets the video fill the surrounding view, whose size comes from `style`.
 */
const filling = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

/**
 * A loop is a seek to the start, so `onSeek` hears of it too. `onProgress` may then report the new
 * position as well. `playsInBackground` only decides whether picture-in-picture is offered.
 */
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
  const timeOf = ({ currentTarget }: PlayerEvent) => ({ currentTime: currentTarget.currentTime });
  return (
    <View style={style}>
      <video
        autoPlay
        controls={controls}
        disablePictureInPicture={!playsInBackground}
        loop
        muted={muted}
        onError={onError}
        onLoadedMetadata={({ currentTarget }) => onLoad?.({ duration: currentTarget.duration })}
        // `onSeeked` would come too late, after the first `timeupdate` at the new position.
        onSeeking={(event) => onSeek?.(timeOf(event))}
        onTimeUpdate={(event) => onProgress?.(timeOf(event))}
        playsInline
        poster={poster}
        src={typeof source === 'string' ? source : Asset.fromModule(source).uri}
        style={{ ...filling, objectFit: fit }}
      />
    </View>
  );
}
