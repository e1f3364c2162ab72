import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { DragHandle } from '@/platform/dragHandle';

const DURATION = 180;

interface Props {
  id: string;
  /** Its place among the rows. */
  index: number;
  height: number;
  isPulled: boolean;
  /** Called when somebody begins to drag the row, which follows `place` from then on. */
  take: (id: string, place: Animated.Value, finger: number) => void;
  pull: (finger: number) => void;
  drop: () => void;
  grip: ReactNode;
  renderRow: (id: string, index: number, handle: ReactNode) => ReactNode;
}

/** Holds one row, which slides into its place unless it is being dragged. */
export const Slot = memo(function Slot({ id, index, height, isPulled, take, pull, drop, grip, renderRow }: Props) {
  const top = index * height;
  const [place] = useState(() => new Animated.Value(top));
  /** The position that the row was last sent to; undefined once somebody drags it. */
  const goal = useRef<number | undefined>(top);

  useEffect(() => {
    const isThere = goal.current === top;
    goal.current = isPulled ? undefined : top;
    if (isPulled || isThere) return;
    const slide = Animated.timing(place, { toValue: top, duration: DURATION, useNativeDriver: Platform.OS !== 'web' });
    slide.start();
    return () => slide.stop();
  }, [isPulled, place, top]);

  const handle = (
    <DragHandle onDragEnd={drop} onDragMove={pull} onDragStart={(finger) => take(id, place, finger)}>
      {grip}
    </DragHandle>
  );
  return (
    <Animated.View style={[styles.slot, isPulled && styles.pulled, { height, transform: [{ translateY: place }] }]}>
      {renderRow(id, index, handle)}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  slot: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: COLORS.white },
  pulled: { zIndex: 1, boxShadow: '0 2px 10px rgba(33, 33, 33, 0.25)' },
});
