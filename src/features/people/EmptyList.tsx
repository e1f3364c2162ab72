import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

import { EmptyPicture, type EmptyPictureName } from './EmptyPicture';

interface Props {
  picture: EmptyPictureName;
  title: string;
  text: string;
  /** Stands at the bottom. */
  children?: ReactNode;
}

export const EmptyList = ({ picture, title, text, children }: Props) => (
  <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
    <View style={styles.picture}>
      <EmptyPicture name={picture} />
    </View>
    <CustomText accessibilityRole="header" style={styles.title}>
      {title}
    </CustomText>
    <CustomText style={styles.text}>{text}</CustomText>
    <View style={styles.bottom}>{children}</View>
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 32, paddingTop: 24, paddingBottom: 16 },
  picture: { width: '100%', maxWidth: 315, aspectRatio: 315 / 235 },
  title: {
    marginTop: 20,
    fontFamily: FONTS.Montserrat[700],
    // For the scripts that the font lacks.
    fontWeight: '700',
    fontSize: 18,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
  text: { maxWidth: 320, marginTop: 8, lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p80 },
  bottom: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 16 },
});
