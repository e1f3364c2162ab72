import { type ReactNode, type RefObject, useLayoutEffect, useState } from 'react';
import { type DimensionValue, StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Modal } from '@/platform/modal';

import { Backdrop } from './Backdrop';

interface Props {
  /** The view that opens the box. The box appears right below or above it. */
  anchor: RefObject<View | null>;
  /** By default as wide as the anchor. */
  width?: number;
  onClose: () => void;
  children: ReactNode;
}

const EDGE = 16;
const GAP = 4;

/** A small box beside the control that was pressed. Mount it only while it is open. */
export function Popover({ anchor, width, onClose, children }: Props) {
  const page = useWindowDimensions();
  const [position, setPosition] = useState<Partial<Record<'left' | 'top' | 'bottom' | 'width', DimensionValue>>>();

  useLayoutEffect(() => {
    anchor.current?.measureInWindow((x, y, anchorWidth, height) => {
      const boxWidth = width ?? anchorWidth;
      const left = Math.max(EDGE, Math.min(x, page.width - boxWidth - EDGE));
      // Opens above a control in the lower half of the page: on small phones, a list needs nearly half of the height.
      const isLow = y > page.height / 2;
      setPosition({
        left,
        width: boxWidth,
        ...(isLow ? { bottom: page.height - y + GAP } : { top: y + height + GAP }),
      });
    });
  }, [anchor, page, width]);

  return (
    <Modal animationType="fade" onRequestClose={onClose} statusBarTranslucent transparent visible>
      <View style={styles.page}>
        <Backdrop onClose={onClose} testID="beside-popover" />
        <View style={[styles.box, position ?? styles.hidden]}>{children}</View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'rgba(0,0,0,0.2)' },
  box: { position: 'absolute', backgroundColor: COLORS.white, borderRadius: 4, overflow: 'hidden' },
  hidden: { opacity: 0 },
});
