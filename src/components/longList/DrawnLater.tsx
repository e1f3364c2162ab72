import { type ReactNode, useDeferredValue, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

/** The records whose lower parts have stood on the screen. */
const drawn = new Set<string>();

interface Props {
  recordId: string;
  children: ReactNode;
}

/**
 * The lower part of a high row. When the row is given another record, the list moves on first, and this part follows a
 * moment later, still below the screen. Whoever comes back from below sees it first: then it is there at once.
 */
export function DrawnLater({ recordId, children }: Props) {
  const later = useDeferredValue({ recordId, children });
  const isBehind = later.recordId !== recordId && !drawn.has(recordId);
  useEffect(() => {
    if (!isBehind) drawn.add(recordId);
  }, [recordId, isBehind]);
  return (
    <View aria-hidden={isBehind} style={isBehind && styles.behind}>
      {isBehind ? later.children : children}
    </View>
  );
}

const styles = StyleSheet.create({
  // It still shows the record before.
  behind: { opacity: 0, pointerEvents: 'none' },
});
