import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { containerStyle, labelStyle } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';

interface Props {
  icon: ReactElement;
  text: string;
  buttonText: string;
  buttonFunction?: () => void;
  showButton?: boolean;
}

/** Fills an empty screen: says what would be there, and how to get it. */
export const SectionButtonTextIcon = ({ icon, text, buttonText, buttonFunction, showButton = true }: Props) => (
  <View style={styles.section}>
    <View style={styles.badge}>{icon}</View>
    <CustomText style={styles.text}>{text}</CustomText>
    {showButton && (
      <Pressable accessibilityRole="button" onPress={buttonFunction} style={[styles.button, containerStyle('primary')]}>
        <CustomText style={[styles.text, styles.buttonText, labelStyle('primary')]}>{buttonText}</CustomText>
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { alignItems: 'center', marginHorizontal: 32, marginBottom: 16 },
  badge: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.ocean.p100,
    borderRadius: 24,
  },
  text: {
    width: '100%',
    marginVertical: 8,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
  button: {
    width: '100%',
    minHeight: 48,
    justifyContent: 'center',
    marginVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 24,
  },
  buttonText: { marginVertical: 0 },
});
