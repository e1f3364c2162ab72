import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { DragHandle } from '@/platform/dragHandle';

const DURATION = 180;

interface Props {
  id: string;
  /** Its position among the rows. */
  index: number;
  height: number;
  isDragged: boolean;
  /** During the drag, the caller moves the row by `animatedTop`. `fingerY` is measured from the top of the window. */
  onDragStart: (id: string, animatedTop: Animated.Value, fingerY: number) => void;
  onDragMove: (fingerY: number) => void;
  onDragEnd: () => void;
  grip: ReactNode;
  renderRow: (id: string, index: number, handle: ReactNode) => ReactNode;
}

/** One row, which slides to its position unless it is being dragged. */
export const DraggableRow = memo(function DraggableRow({
  id,
  index,
  height,
  isDragged,
  onDragStart,
  onDragMove,
  onDragEnd,
  grip,
  renderRow,
}: Props) {
  const top = index * height;
  const [animatedTop] = useState(() => new Animated.Value(top));
  /** Where the row was last sent to; undefined once somebody drags it. */
  const lastTarget = useRef<number | undefined>(top);

  useEffect(() => {
    const isAtTarget = lastTarget.current === top;
    lastTarget.current = isDragged ? undefined : top;
    if (isDragged || isAtTarget) return;
    const slide = Animated.timing(animatedTop, {
      toValue: top,
      duration: DURATION,
      useNativeDriver: Platform.OS !== 'web',
    });
    slide.start();
    return () => slide.stop();
  }, [isDragged, animatedTop, top]);

  const handle = (
    <DragHandle
      onDragEnd={onDragEnd}
      onDragMove={onDragMove}
      onDragStart={(fingerY) => onDragStart(id, animatedTop, fingerY)}
    >
      {grip}
    </DragHandle>
  );
  return (
    <Animated.View
      style={[styles.row, isDragged && styles.dragged, { height, transform: [{ translateY: animatedTop }] }]}
    >
      {renderRow(id, index, handle)}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  row: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: COLORS.white },
  dragged: { zIndex: 1, boxShadow: '0 2px 10px rgba(33, 33, 33, 0.25)' },
});
