import { StyleSheet, View } from 'react-native';

import { VideoContainer } from '@/components/video/VideoContainer';
import type { LibraryItem } from '@/platform/photoLibrary.types';

interface Props {
  media?: Partial<LibraryItem['image']>;
  onDismissFullscreen?: () => void;
}

/** Plays a video over the whole screen, with nothing to see before and after. */
export const VideoFullscreenOnly = ({ media, onDismissFullscreen }: Props) => (
  <View style={styles.nothing}>
    <VideoContainer fullscreenOnStart media={media} onDismissFullscreen={onDismissFullscreen} />
  </View>
);

const styles = StyleSheet.create({ nothing: { width: 0, height: 0, overflow: 'hidden' } });
