import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { EmptyList } from '@/components/longList/EmptyList';

interface Props {
  text: ReactNode;
  /** The share of the window's height to fill, from 0 to 1. The picture and the text are in the middle. */
  share: number;
  pictureSize?: { width: number; height: number };
}

/** Shown where there are no lists, or nothing in a list. */
export function NothingHere({ text, share, pictureSize = { width: 280, height: 203 } }: Props) {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.box, { minHeight: share * height }]}>
      <EmptyList picture="no_collections" pictureSize={pictureSize} text={text} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { justifyContent: 'center' } });
