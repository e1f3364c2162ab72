import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { setVideoPoster, type VideoPoster } from '@/app/utils/mediaSources';
import { Image } from '@/platform/image';

import { PlayIcon } from '../icons/PlayIcon';
import { FullScreenVideo } from './FullScreenVideo';
import { VideoDuration } from './VideoDuration';

interface Props {
  source: { uri: string };
  previewSource?: VideoPoster;
  /** In seconds. */
  duration?: number;
  fullscreenOnStart?: boolean;
  onProgress?: (event: { currentTime: number }) => void;
  onSeek?: (event: { currentTime: number }) => void;
  onPresentFullscreen?: () => void;
  onDismissFullscreen?: () => void;
}

/** A still picture of a video, with its length. A press plays the video over the whole screen. */
export function VideoPlayer({
  source,
  previewSource,
  duration = 0,
  fullscreenOnStart = false,
  onProgress,
  onSeek,
  onPresentFullscreen,
  onDismissFullscreen,
}: Props) {
  const [isFullscreen, setIsFullscreen] = useState(fullscreenOnStart);
  const [shownDuration, setShownDuration] = useState(duration);
  const posterAddress = setVideoPoster(previewSource);

  const reportFullscreen = useEffectEvent(() => onPresentFullscreen?.());
  useEffect(() => {
    if (isFullscreen) reportFullscreen();
  }, [isFullscreen]);

  const closeFullscreen = () => {
    setIsFullscreen(false);
    onDismissFullscreen?.();
  };

  return (
    <>
      <Pressable
        accessibilityLabel="play video"
        accessibilityRole="button"
        onPress={() => setIsFullscreen(true)}
        style={styles.box}
      >
        {previewSource?.uri !== undefined && (
          <Image contentFit="cover" source={previewSource.uri} style={StyleSheet.absoluteFill} />
        )}
        <View style={styles.play}>
          <PlayIcon color={COLORS.white} height={64} width={64} />
        </View>
        <VideoDuration timeRemaining={shownDuration} />
      </Pressable>
      {isFullscreen && (
        <FullScreenVideo
          dismissFullscreen={closeFullscreen}
          onProgress={onProgress}
          onSeek={onSeek}
          poster={posterAddress}
          setVideoDuration={setShownDuration}
          source={source.uri}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.black },
  // Keeps the white icon visible on a white picture.
  play: { borderRadius: 40, padding: 8, backgroundColor: 'rgba(0,0,0,0.35)' },
});
