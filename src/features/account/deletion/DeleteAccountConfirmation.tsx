/*
 * Shows what a deletion means and carries it out when the button is pressed. The reason arrives in
 * the route params, from the list of reasons or from the screen for the member's own words, and
 * the account comes from the store. One handler tracks the event and dispatches the deletion, and
 * the same handler is passed along so that a failed try can be repeated.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { Header } from '@/components/Header';
import { Heading } from '@/components/Heading';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useTexts } from '@/i18n/useTexts';
import type { ScreenProps } from '@/navigation/routes';
import { users } from '@/services/users';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { MemberOnly } from '../public/MemberOnly';

/**
 * The bullet is hidden from screen readers, which would otherwise read the symbol out before each
 * sentence.
 */
const Disclaimer = ({ children }: { children: string }) => (
  <View style={styles.disclaimer}>
    <CustomText aria-hidden style={styles.bullet}>
      ⬤
    </CustomText>
    <CustomText style={[styles.text, styles.words]}>{children}</CustomText>
  </View>
);

/** The last step of deleting an account: lists what will be lost. */
export function DeleteAccountConfirmation({ navigation, route }: ScreenProps<'DeleteAccountConfirmation'>) {
  // The route can be opened without params, so both values may be missing.
  const { deleteReason = '', reasonText } = route.params ?? {};
  const texts = useTexts().settings.deleteAccountScreen.confirmation;
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  const viewer = useAppSelector(selectViewer);
  // Decides which text is tracked as the reason, and which screen is reported as the previous one.
  const isOther = deleteReason === 'other';

  const [isDeleting, setIsDeleting] = useState(false);
  /** Also called by "Try again" in the alert after a failure. */
  const handleDeleteAccount = async (): Promise<void> => {
    // The viewer is an empty object once nobody is logged in, so its fields need defaults.
    const { _id = '', username = '' } = viewer;
    setIsDeleting(true);
    // Not awaited, so tracking doesn't hold up the deletion. For "other" it sends the member's own
    // words, otherwise the key of the reason.
    void sendEvent({
      event: EVENT_NAMES.settings.deleteAccount,
      data: { reason: isOther ? reasonText : deleteReason },
    });
    // Passes this very function on, so a retry runs the whole handler again, including the loading
    // state and the tracked event.
    await dispatch(
      users.deleteAccount({ viewer: { _id, username }, deleteReason, reasonText, language, handleDeleteAccount }),
    );
    setIsDeleting(false);
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={isOther ? screens.deleteAccountDetails : screens.deleteAccount}
        screen={screens.deleteAccountConfirmation}
      />
      <MemberOnly screen={screens.settings}>
        <ScrollView contentContainerStyle={styles.content}>
          <Heading label={texts.title} />
          <CustomText style={styles.text}>{texts.subtitle}</CustomText>
          <Disclaimer>{texts.disclaimer1}</Disclaimer>
          <Disclaimer>{texts.disclaimer2}</Disclaimer>
        </ScrollView>
        <View style={styles.foot}>
          <ModalActionButtonContainer
            active
            isLoading={isDeleting}
            label={texts.deleteAccount}
            onPress={() => void handleDeleteAccount()}
          />
        </View>
      </MemberOnly>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { gap: 16, padding: 16 },
  text: { fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
  disclaimer: { flexDirection: 'row', gap: 12 },
  bullet: { fontSize: 8, lineHeight: 24 },
  words: { flex: 1 },
  foot: { padding: 16 },
});
