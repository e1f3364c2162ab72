import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

import { Loading } from '../Loading';

interface Props {
  /** For a web page that may be taller than the screen: draws the children near the top, where people see them. */
  isTall?: boolean;
  children?: ReactNode;
}

/** Covers a web page that has nothing to show yet. */
export const PageCover = ({ isTall = false, children = <Loading color={COLORS.tangerine.p100} /> }: Props) => (
  <View style={styles.cover}>
    <View style={[styles.content, isTall && styles.upper]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  cover: { flex: 1, backgroundColor: COLORS.white },
  content: { flex: 1, justifyContent: 'center' },
  upper: { flexGrow: 0, flexShrink: 1, flexBasis: 270 },
});
