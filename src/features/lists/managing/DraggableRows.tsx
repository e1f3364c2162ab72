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
import { Slot } from './Slot';

/** How many rows are drawn beyond each edge of the screen, ready for scrolling. */
const AHEAD = 5;
/**
 * A row that is dragged this near to an edge scrolls the list, the faster the nearer: at most `SPEED` points a frame.
 */
const EDGE = 80;
const SPEED = 14;

const between = (low: number, value: number, high: number) => Math.max(low, Math.min(value, high));

/** The row that is being dragged. */
interface Pull {
  id: string;
  place: Animated.Value;
  /** How far below the row's upper edge the finger holds it, once that has been measured. */
  hold?: number;
  finger: number;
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
  const view = useRef({ top: 0, height: Dimensions.get('window').height, offset: 0 });
  const [firstInView, setFirstInView] = useState(0);
  const pull = useRef<Pull>(null);
  const [pulledId, setPulledId] = useState<string>();
  const [target, setTarget] = useState(0);

  const take = (id: string, place: Animated.Value, finger: number) => {
    const index = ids.indexOf(id);
    const taken: Pull = { id, place, finger, from: index, to: index };
    pull.current = taken;
    // Before measuring, since this keeps the list from scrolling.
    setTarget(index);
    setPulledId(id);
    frame.current?.measureInWindow((_x, top, _width, height) => {
      Object.assign(view.current, { top, height });
      taken.hold = finger - top + view.current.offset - index * rowHeight;
    });
  };
  const moveFinger = (finger: number) => {
    if (pull.current) pull.current.finger = finger;
  };
  const drop = () => {
    const dropped = pull.current;
    pull.current = null;
    setPulledId(undefined);
    if (dropped && dropped.from !== dropped.to) onMove(dropped.id, dropped.to);
  };

  const follow = useEffectEvent(() => {
    if (pull.current?.hold === undefined) return;
    const { place, hold, finger } = pull.current;
    const { top, height } = view.current;
    const y = finger - top;
    const nearness = Math.min(0, y - EDGE) + Math.max(0, y - (height - EDGE));
    if (nearness !== 0) {
      const wanted = view.current.offset + between(-1, nearness / EDGE, 1) * SPEED;
      view.current.offset = between(0, wanted, Math.max(0, ids.length * rowHeight - height));
      scroller.current?.scrollTo({ y: view.current.offset, animated: false });
    }
    const rowTop = between(0, y + view.current.offset - hold, (ids.length - 1) * rowHeight);
    place.setValue(rowTop);
    pull.current.to = Math.round(rowTop / rowHeight);
    setTarget(pull.current.to);
  });
  useEffect(() => {
    if (pulledId === undefined) return;
    let next = requestAnimationFrame(function step() {
      follow();
      next = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(next);
  }, [pulledId]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    view.current.offset = nativeEvent.contentOffset.y;
    setFirstInView(Math.floor(view.current.offset / rowHeight));
  };

  const order = pulledId === undefined ? ids : moved(ids, pulledId, target);
  const indexes = new Map(order.map((id, index) => [id, index]));
  const lastInView = firstInView + Dimensions.get('window').height / rowHeight;

  return (
    <View ref={frame} style={styles.frame}>
      <ScrollView onScroll={onScroll} ref={scroller} scrollEnabled={pulledId === undefined} scrollEventThrottle={16}>
        <View style={{ height: ids.length * rowHeight }}>
          {/* In the old order: if the dragged row changed its place among its siblings, the finger would lose it. */}
          {ids.map((id) => {
            const index = indexes.get(id) ?? 0;
            const isInView = index > firstInView - AHEAD && index < lastInView + AHEAD;
            if (!isInView && id !== pulledId) return null;
            return (
              <Slot
                drop={drop}
                grip={grip}
                height={rowHeight}
                id={id}
                index={index}
                isPulled={id === pulledId}
                key={id}
                pull={moveFinger}
                renderRow={renderRow}
                take={take}
              />
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
