import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';
import { LiveText } from './LiveText';
import { Loading } from './Loading';

interface Props {
  text?: string | null;
  iconColor?: string;
  /** Shows only the text, for lists that have nothing to show. */
  hideLoading?: boolean;
  /** Draws the children above the spinner (`top`), or below the text (`bottom`). Without either, they are not drawn. */
  top?: boolean;
  bottom?: boolean;
  children?: ReactNode;
}

/** Says that something is loading or, with `hideLoading`, that there is nothing. */
export function FetchingData({
  text = null,
  iconColor = COLORS.tangerine.p100,
  hideLoading = false,
  top = false,
  bottom = false,
  children = null,
}: Props) {
  // Screen readers announce only the result of a search, and not every search that a typed letter begins.
  const Words = hideLoading ? LiveText : CustomText;
  return (
    <View style={styles.block} testID="fetching-data-loader">
      {top && children}
      {!hideLoading && <Loading color={iconColor} />}
      {Boolean(text) && <Words style={styles.text}>{text}</Words>}
      {bottom && children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center', padding: 12, gap: 8 },
  text: { fontFamily: FONTS.Montserrat[600], textAlign: 'center' },
});
