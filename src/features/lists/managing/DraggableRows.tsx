import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type Animated,
  Dimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';

import { moved } from './moved';
import { DraggableRow } from './DraggableRow';

/** How many rows are drawn beyond each edge of the screen, ready for scrolling. */
const ROWS_AHEAD = 5;
/** A row that is dragged this near to the upper or lower edge scrolls the list. */
const EDGE_ZONE = 80;
/** In points per frame. The list scrolls faster the nearer the finger is to the edge. */
const MAX_SPEED = 14;

const clamp = (low: number, value: number, high: number) => Math.max(low, Math.min(value, high));

/** The row that is being dragged. */
interface Drag {
  id: string;
  animatedTop: Animated.Value;
  /** How far the finger is below the upper edge of the row, once that has been measured. */
  grabOffset?: number;
  /** From the top of the window. */
  fingerY: number;
  /** The indexes of the row before and after the drag. */
  from: number;
  to: number;
}

interface Props {
  ids: readonly string[];
  /** The height of every row, from which it is known which rows are in view: only those are drawn. */
  rowHeight: number;
  onMove: (id: string, to: number) => void;
  /** The icon by which rows are dragged. */
  grip: ReactNode;
  renderRow: (id: string, index: number, handle: ReactNode) => ReactNode;
}

/** A list whose rows can be dragged into another order. */
export function DraggableRows({ ids, rowHeight, onMove, grip, renderRow }: Props) {
  const frame = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  /** The visible part of the list: its top in the window, its height, and how far the list has scrolled. */
  const viewport = useRef({ top: 0, height: Dimensions.get('window').height, offset: 0 });
  const [firstInView, setFirstInView] = useState(0);
  const drag = useRef<Drag>(null);
  const [draggedId, setDraggedId] = useState<string>();
  const [targetIndex, setTargetIndex] = useState(0);

  const startDrag = (id: string, animatedTop: Animated.Value, fingerY: number) => {
    const index = ids.indexOf(id);
    const started: Drag = { id, animatedTop, fingerY, from: index, to: index };
    drag.current = started;
    // Before measuring, since this keeps the list from scrolling.
    setTargetIndex(index);
    setDraggedId(id);
    frame.current?.measureInWindow((_x, top, _width, height) => {
      Object.assign(viewport.current, { top, height });
      started.grabOffset = fingerY - top + viewport.current.offset - index * rowHeight;
    });
  };
  const moveFinger = (fingerY: number) => {
    if (drag.current) drag.current.fingerY = fingerY;
  };
  const endDrag = () => {
    const dropped = drag.current;
    drag.current = null;
    setDraggedId(undefined);
    if (dropped && dropped.from !== dropped.to) onMove(dropped.id, dropped.to);
  };

  /** Runs once per frame during a drag, since the list also scrolls while the finger rests near an edge. */
  const moveDraggedRow = useEffectEvent(() => {
    if (drag.current?.grabOffset === undefined) return;
    const { animatedTop, grabOffset, fingerY } = drag.current;
    const { top, height } = viewport.current;
    const y = fingerY - top;
    /** How far the finger is inside the zone at an edge: negative at the upper one, positive at the lower one. */
    const edgeOverlap = Math.min(0, y - EDGE_ZONE) + Math.max(0, y - (height - EDGE_ZONE));
    if (edgeOverlap !== 0) {
      const wanted = viewport.current.offset + clamp(-1, edgeOverlap / EDGE_ZONE, 1) * MAX_SPEED;
      viewport.current.offset = clamp(0, wanted, Math.max(0, ids.length * rowHeight - height));
      scroller.current?.scrollTo({ y: viewport.current.offset, animated: false });
    }
    const rowTop = clamp(0, y + viewport.current.offset - grabOffset, (ids.length - 1) * rowHeight);
    animatedTop.setValue(rowTop);
    drag.current.to = Math.round(rowTop / rowHeight);
    setTargetIndex(drag.current.to);
  });
  useEffect(() => {
    if (draggedId === undefined) return;
    let next = requestAnimationFrame(function step() {
      moveDraggedRow();
      next = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(next);
  }, [draggedId]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    viewport.current.offset = nativeEvent.contentOffset.y;
    setFirstInView(Math.floor(viewport.current.offset / rowHeight));
  };

  const order = draggedId === undefined ? ids : moved(ids, draggedId, targetIndex);
  const indexes = new Map(order.map((id, index) => [id, index]));
  const lastInView = firstInView + Dimensions.get('window').height / rowHeight;

  return (
    <View ref={frame} style={styles.frame}>
      <ScrollView onScroll={onScroll} ref={scroller} scrollEnabled={draggedId === undefined} scrollEventThrottle={16}>
        <View style={{ height: ids.length * rowHeight }}>
          {/* Rendered in the old order: if the dragged view moved among its siblings, the drag would break off. */}
          {ids.map((id) => {
            const index = indexes.get(id) ?? 0;
            const isInView = index > firstInView - ROWS_AHEAD && index < lastInView + ROWS_AHEAD;
            if (!isInView && id !== draggedId) return null;
            return (
              <DraggableRow
                grip={grip}
                height={rowHeight}
                id={id}
                index={index}
                isDragged={id === draggedId}
                key={id}
                onDragEnd={endDrag}
                onDragMove={moveFinger}
                onDragStart={startDrag}
                renderRow={renderRow}
              />
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
