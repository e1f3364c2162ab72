import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

import { Loading } from '../Loading';

interface Props {
  /** The page may be higher than the screen: what stands in its place is where it begins. */
  isTall?: boolean;
  children?: ReactNode;
}

/** Hides a page of which nothing can be seen yet. */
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
