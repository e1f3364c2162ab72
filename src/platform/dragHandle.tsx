/*
 * Claims a touch as it starts and passes its window position on until release or cancellation.
 */
import { View } from 'react-native';

import type { DragHandle as DragHandleType } from './dragHandle.types';

const always = () => true;
/**
 * Refuses other views that ask for the touch; the system can still take it, so termination also
 * ends the drag.
 */
const never = () => false;

export const DragHandle: DragHandleType = ({ onDragStart, onDragMove, onDragEnd, children }) => (
  <View
    onResponderGrant={({ nativeEvent }) => {
      onDragStart(nativeEvent.pageY);
      // Otherwise Android's lists take over a quick drag, and scroll.
      return true;
    }}
    onResponderMove={({ nativeEvent }) => onDragMove(nativeEvent.pageY)}
    onResponderRelease={onDragEnd}
    onResponderTerminate={onDragEnd}
    onResponderTerminationRequest={never}
    onStartShouldSetResponder={always}
  >
    {children}
  </View>
);
