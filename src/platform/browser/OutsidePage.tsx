/*
 * Shows an address with a link button in place of the page itself, and reports the page as loaded
 * without fetching anything.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { openTab } from './openTab';
import { pageWords } from './pageWords';
import type { PageSurfaceProps } from '../pageSurface.types';

/** A button that opens a page of another site in a new tab, since most sites refuse to be shown in a frame. */
export function OutsidePage({ url, onReport }: PageSurfaceProps) {
  // The effect event calls the newest `onReport`, so a new callback from the parent does not cause
  // a second report.
  const report = useEffectEvent(onReport);
  // Runs after the first render and again for each new url. The status is a fixed 200, not an
  // answer from the site.
  useEffect(() => report({ kind: 'loaded', url, status: 200 }), [url]);

  return (
    <View style={styles.page}>
      <Text style={styles.address}>{url}</Text>
      <Pressable accessibilityRole="link" onPress={() => openTab(url)} style={styles.button}>
        <Text style={styles.label}>{pageWords().openPage}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  address: {
    alignSelf: 'stretch',
    fontFamily: 'Montserrat-Regular',
    fontSize: 14,
    lineHeight: 20,
    color: '#616161',
    textAlign: 'center',
  },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: 24,
    backgroundColor: '#F9642D',
  },
  label: { fontFamily: 'Montserrat-SemiBold', fontSize: 16, color: '#FFFFFF' },
});
