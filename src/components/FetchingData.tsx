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
  /** Where the children are drawn. */
  top?: boolean;
  bottom?: boolean;
  children?: ReactNode;
}

/** Says that something is on its way, or that there is nothing. */
export function FetchingData({
  text = null,
  iconColor = COLORS.tangerine.p100,
  hideLoading = false,
  top = false,
  bottom = false,
  children = null,
}: Props) {
  // Announces only the end of a search to screen readers, since each typed letter begins another one.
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
