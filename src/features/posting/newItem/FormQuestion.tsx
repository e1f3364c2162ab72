/*
 * Puts a heading above its children and colours it while `isOpen` is set; the parent decides when
 * a question counts as answered. Leaving `isOpen` out, as `DidYouMean` does, gives the plain
 * heading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  label: string;
  /** Highlights the question until it is answered. */
  isOpen?: boolean;
  children: ReactNode;
}

export const FormQuestion = ({ label, isOpen = false, children }: Props) => (
  <View style={styles.question}>
    <CustomText style={[styles.label, isOpen && styles.openLabel]}>{label}</CustomText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  question: { gap: 8 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22, color: COLORS.black },
  openLabel: { color: COLORS.omnivore },
});
