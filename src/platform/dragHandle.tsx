import { View } from 'react-native';

import type { DragHandle as DragHandleType } from './dragHandle.types';

const always = () => true;
const never = () => false;

export const DragHandle: DragHandleType = ({ onDragStart, onDragMove, onDragEnd, children }) => (
  <View
    onResponderGrant={({ nativeEvent }) => {
      onDragStart(nativeEvent.pageY);
      // Android's own lists take a quick finger away otherwise, and scroll.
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
