import { Asset } from 'expo-asset';
import type { SyntheticEvent } from 'react';
import { View } from 'react-native';

import type { LimitFilms, VideoProps } from './video.types';

type PlayerEvent = SyntheticEvent<HTMLVideoElement>;

/** Browsers see to that themselves. */
export const limitFilms: LimitFilms = () => {};

const filling = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

/** Plays at once and again and again. */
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
        // At the start of a jump: the first progress report from the new place comes before its end.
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
