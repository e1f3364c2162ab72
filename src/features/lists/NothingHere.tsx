import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { EmptyList } from '@/components/longList/EmptyList';

interface Props {
  text: ReactNode;
  /** How much of the window's height it fills. The picture and the text stand in the middle of that. */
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
