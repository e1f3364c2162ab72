/*
 * Lays out what a list shows when it has no entries: a picture, a title and a text from top to
 * bottom, then whatever the caller passes as children. The caller chooses the picture by name and
 * may fix its size. The whole is scrollable, so large text or a low window cuts nothing off.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

import { EmptyPicture, type EmptyPictureName } from './EmptyPicture';

interface Props {
  picture: EmptyPictureName;
  /** Without it the picture is as wide as the list. */
  pictureSize?: Pick<ViewStyle, 'width' | 'height'>;
  title: string;
  text: string;
  /** Stands at the bottom. */
  children?: ReactNode;
}

export const EmptyList = ({ picture, pictureSize, title, text, children }: Props) => (
  <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
    <View style={pictureSize ?? styles.widePicture}>
      <EmptyPicture name={picture} />
    </View>
    <CustomText accessibilityRole="header" style={styles.title}>
      {title}
    </CustomText>
    <CustomText style={styles.text}>{text}</CustomText>
    <View style={styles.bottom}>{children}</View>
  </ScrollView>
);

/**
 * `flexGrow` on `content` stretches short content to the height of the window, and `bottom` takes
 * what is left over, which pushes the children down. Without either, they would follow the text
 * directly. The wide picture is square up to 480, so a list 600 wide gets 480 by 480.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', paddingVertical: 16 },
  widePicture: { width: '100%', maxWidth: 480, aspectRatio: 1 },
  title: {
    marginTop: 8,
    paddingHorizontal: 32,
    fontFamily: FONTS.Montserrat[700],
    fontSize: 18,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
  text: { maxWidth: 384, marginTop: 8, paddingHorizontal: 32, lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p80 },
  bottom: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 16 },
});
