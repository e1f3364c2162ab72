import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { androidNavigationBar } from '@/platform/androidNavigationBar';
import { Modal } from '@/platform/modal';
import { Video } from '@/platform/video';

import { centredCross, CloseIcon } from '../icons/CloseIcon';
import { Retry } from '../Retry';

interface Props {
  source: string;
  poster?: string;
  setVideoDuration?: (seconds: number) => void;
  dismissFullscreen: () => void;
  onProgress?: (event: { currentTime: number }) => void;
  onSeek?: (event: { currentTime: number }) => void;
}

/** Plays a video over the whole screen until the person goes back. */
export function FullScreenVideo({ source, poster, setVideoDuration, dismissFullscreen, onProgress, onSeek }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    androidNavigationBar.setBlack(true);
    return () => androidNavigationBar.setBlack(false);
  }, []);
  return (
    <Modal
      animationType="fade"
      navigationBarTranslucent
      onRequestClose={dismissFullscreen}
      statusBarTranslucent
      visible
    >
      <View style={[styles.page, { paddingBottom: bottom }]}>
        {hasFailed ? (
          <View style={styles.failure}>
            <Retry retry={() => setHasFailed(false)} />
          </View>
        ) : (
          <Video
            controls
            onError={() => setHasFailed(true)}
            onLoad={({ duration }) => setVideoDuration?.(duration)}
            onProgress={onProgress}
            onSeek={onSeek}
            poster={poster}
            source={source}
            style={styles.video}
          />
        )}
        <Pressable
          accessibilityLabel="close"
          accessibilityRole="button"
          onPress={dismissFullscreen}
          style={[styles.close, { top: top + 8 }]}
        >
          <CloseIcon color={COLORS.white} height={20} viewBox={centredCross} width={20} />
        </Pressable>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: COLORS.black },
  video: { flex: 1 },
  failure: { marginHorizontal: 24, borderRadius: 8, backgroundColor: COLORS.white },
  close: {
    position: 'absolute',
    left: 8,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
});
