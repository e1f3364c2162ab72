import { useEffect, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { Animated, PanResponder, Platform, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Modal } from '@/platform/modal';

export interface SheetHandle {
  close(): void;
}

interface Props {
  ref: Ref<SheetHandle>;
  /** The height of the content, without the lower safe area. */
  height: number;
  /** Called when the sheet has slid away and can be unmounted. */
  onClosed: () => void;
  children: ReactNode;
}

const DURATION = 200;
/** The sheet closes when it is dragged down by more than this share of its height. */
const CLOSING_SHARE = 0.3;
/** It also closes when it is dragged down faster than this, in points per ms. */
const CLOSING_SPEED = 0.5;

const slide = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, { toValue, duration: DURATION, useNativeDriver: Platform.OS !== 'web' });

/** A panel that slides up from the bottom of the screen, closed by dragging it down or by a tap beside it. */
export function DraggableSheet({ ref, height: contentHeight, onClosed, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  const height = contentHeight + bottom;
  /** How far the sheet is below its open position. */
  const [offset] = useState(() => new Animated.Value(height));

  useEffect(() => slide(offset, 0).start(), [offset]);
  const close = () => slide(offset, height).start(({ finished }) => finished && onClosed());
  useImperativeHandle(ref, () => ({ close }));

  const drag = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 4 && dy > Math.abs(dx),
    onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) =>
      dy > height * CLOSING_SHARE || vy > CLOSING_SPEED ? close() : slide(offset, 0).start(),
    onPanResponderTerminate: () => slide(offset, 0).start(),
  });
  const dimming = offset.interpolate({ inputRange: [0, height], outputRange: [1, 0], extrapolate: 'clamp' });

  return (
    <Modal animationType="none" onRequestClose={close} statusBarTranslucent transparent visible>
      <Animated.View style={[styles.dimming, { opacity: dimming }]}>
        <Pressable accessible={false} tabIndex={-1} onPress={close} style={styles.beside} testID="beside-sheet" />
      </Animated.View>
      <Animated.View
        {...drag.panHandlers}
        style={[styles.sheet, { height, paddingBottom: bottom, transform: [{ translateY: offset }] }]}
        testID="sheet"
      >
        {children}
      </Animated.View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  dimming: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0,0,0,0.5)' },
  beside: { flex: 1 },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: COLORS.white,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    paddingTop: 20,
  },
});
