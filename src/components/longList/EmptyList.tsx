/*
 * Stacks a picture, an optional heading, a text and optional extra content in a centred column.
 * Extra content also changes the layout: the column then grows to fill the height it is offered,
 * so that the content can sit at the bottom.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from '../CustomText';
import { Picture, type PictureName } from '../Picture';

interface Props {
  picture: PictureName;
  /** Without it the picture is as wide as the list. */
  pictureSize?: Pick<ViewStyle, 'width' | 'height'>;
  /**
   * Without it no heading is drawn, and the text follows the picture directly.
   */
  title?: string;
  text: ReactNode;
  /** Drawn at the bottom of the list's area. */
  children?: ReactNode;
}

/** Shown in place of a list without rows. */
export const EmptyList = ({ picture, pictureSize, title, text, children }: Props) => (
  <View style={[styles.content, children ? styles.filling : undefined]}>
    <View style={pictureSize ?? styles.widePicture}>
      <Picture name={picture} style={styles.picture} />
    </View>
    {title && (
      <CustomText accessibilityRole="header" style={styles.title}>
        {title}
      </CustomText>
    )}
    <CustomText style={styles.text}>{text}</CustomText>
    {children && <View style={styles.bottom}>{children}</View>}
  </View>
);

/**
 * `filling` and `bottom` work as a pair: the first makes the column grow, the second takes the
 * height left under the text and pushes the children down. `widePicture` stays square and stops at
 * 480, so a list 600 wide shows a picture of 480 by 480.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingVertical: 16 },
  filling: { flexGrow: 1 },
  widePicture: { width: '100%', maxWidth: 480, aspectRatio: 1 },
  picture: { width: '100%', height: '100%' },
  title: {
    marginTop: 8,
    paddingHorizontal: 32,
    fontFamily: FONTS.Montserrat[700],
    fontSize: 18,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
  text: {
    maxWidth: 384,
    marginTop: 8,
    paddingHorizontal: 32,
    lineHeight: 20,
    textAlign: 'center',
    color: COLORS.liquorice.p80,
  },
  bottom: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 16 },
});
