import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { New } from './New';

interface Props {
  /** The side of the parent on which it lies. */
  side?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
}

/** Marks what the viewer has not seen yet; it lies over the corner of its parent. */
export const NewBadge = ({ side = 'left', style }: Props) => (
  <View style={[styles.badge, side === 'left' ? styles.left : styles.right, style]} testID="new-badge">
    <New height={16} width={16} />
  </View>
);

const styles = StyleSheet.create({
  badge: { position: 'absolute', top: 2, zIndex: 1, paddingHorizontal: 3, pointerEvents: 'none' },
  left: { left: 0, transform: [{ scaleX: -1 }] },
  right: { right: 0 },
});
