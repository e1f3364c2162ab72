/*
 * Takes the member's own reason for leaving and hands it on to the confirmation. The text lives
 * only in this screen's state and in the route params, and nothing is sent from here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FormScroll } from '@/components/forms/FormScroll';
import { Header } from '@/components/Header';
import { HeaderPill } from '@/components/HeaderPill';
import { useTexts } from '@/i18n/useTexts';
import { ROUTE_NAMES } from '@/navigation/routes';
import type { ScreenProps } from '@/navigation/routes';
import { screens } from '@/tracking/vocabulary';

import { LabelledInput } from '../LabelledInput';

/** Asks for a reason in the member's own words, when none in the list fits. */
export function DeleteAccountDetails({ navigation }: Pick<ScreenProps<'DeleteAccountDetails'>, 'navigation'>) {
  const texts = useTexts().settings.deleteAccountScreen;
  // Stays with this screen while the confirmation is pushed on top, so going back shows the text
  // as typed.
  const [reasonText, setReasonText] = useState('');
  // Sets the reason to "other" itself, since this screen is opened without params. The text is
  // passed on as typed, and it may be empty.
  const goOn = () => navigation.push(ROUTE_NAMES.DELETE_ACCOUNT_CONFIRMATION, { deleteReason: 'other', reasonText });
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={screens.deleteAccount}
        rightComponent={<HeaderPill label={texts.next} onPress={goOn} />}
        screen={screens.deleteAccountDetails}
      />
      <FormScroll contentContainerStyle={styles.content}>
        <LabelledInput
          autoFocus
          inputStyle={styles.reason}
          label={texts.subtitle}
          multiline
          onChangeText={setReasonText}
          placeholder={texts.title}
          textAlignVertical="top"
          value={reasonText}
        />
      </FormScroll>
    </SafeAreaView>
  );
}

/**
 * The reason style is merged over the input's own, so the field starts at a height of 76 where
 * others have 48.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { padding: 16 },
  reason: { minHeight: 76, paddingVertical: 12 },
});
