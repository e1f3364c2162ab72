import { StyleSheet, View } from 'react-native';

import { VideoContainer } from '@/components/video/VideoContainer';
import type { LibraryItem } from '@/platform/photoLibrary.types';

interface Props {
  media?: Partial<LibraryItem['image']>;
  onDismissFullscreen?: () => void;
}

/** Opens a video in full screen at once, and shows nothing in the page itself. */
export const VideoFullscreenOnly = ({ media, onDismissFullscreen }: Props) => (
  <View style={styles.nothing}>
    <VideoContainer fullscreenOnStart media={media} onDismissFullscreen={onDismissFullscreen} />
  </View>
);

const styles = StyleSheet.create({ nothing: { width: 0, height: 0, overflow: 'hidden' } });
