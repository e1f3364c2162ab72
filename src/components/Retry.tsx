import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { failureKey } from '@/i18n/failureKey';
import { useTranslation } from '@/i18n/i18n';

import { containerStyle, labelStyle } from './buttonLooks';
import { CustomText } from './CustomText';
import { LiveText } from './LiveText';

interface Props {
  retry: () => void;
}

/** Says that something could not be loaded, with a button to try again. */
export function Retry({ retry }: Props) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  // The reason does not change while it is shown, even if the connection is back in the meantime.
  const [failure] = useState(failureKey);

  return (
    <View style={[styles.failure, { minHeight: height * 0.2 }]}>
      <LiveText style={styles.text}>{t(failure)}</LiveText>
      <Pressable
        accessibilityRole="button"
        onPress={() => retry()}
        style={({ pressed }) => [styles.button, containerStyle('retry'), pressed && styles.pressed]}
      >
        <CustomText style={[styles.label, labelStyle('retry')]}>{t('activity.retryButton')}</CustomText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { width: '100%', alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  text: { fontFamily: FONTS.Montserrat[600], lineHeight: 20, textAlign: 'center' },
  button: { width: '50%', minHeight: 44, justifyContent: 'center', padding: 11, borderRadius: 4 },
  pressed: { opacity: 0.8 },
  label: { fontSize: 16, lineHeight: 20, textAlign: 'center' },
});
