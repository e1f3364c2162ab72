import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { isEmailValid } from '@/app/utils/text';
import { CustomTouchableHighlight } from '@/components/CustomTouchableHighlight';
import { FormScroll } from '@/components/forms/FormScroll';
import { Header } from '@/components/Header';
import { Heading } from '@/components/Heading';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { LiveText } from '@/components/LiveText';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useTexts } from '@/i18n/useTexts';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { Input } from './Input';
import { changeResetEmail, submitReset } from './passwordReset';

/** The form that sends a password reset email. */
export function ForgotPasswordModal({ navigation }: Pick<ScreenProps<'ForgotPasswordModal'>, 'navigation'>) {
  const { app, forgotPassword, moreActions } = useTexts();
  const dispatch = useAppDispatch();
  const email = useAppSelector((state) => state.auth.index.email);
  const { errors, loading, submitted, success } = useAppSelector((state) => state.auth.forgotPasswordStatus);
  const isValid = isEmailValid(email);

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.forgotPassword.viewForgotPassword });
  }, []);

  const submit = () => {
    Keyboard.dismiss();
    void dispatch(submitReset());
  };
  const dismissModal = () => {
    void sendEvent({ event: EVENT_NAMES.navigation.closeModal, data: { screen_name: screens.login } });
    leaveScreen(navigation);
  };

  return (
    <SafeAreaView style={styles.screen}>
      <Header
        leftComponent={
          <CustomTouchableHighlight
            accessibilityLabel={moreActions.close}
            accessibilityRole="button"
            onPress={dismissModal}
            style={styles.close}
            testID="ForgotPassword-dismiss-icon"
          >
            <CloseIcon height={24} width={24} />
          </CustomTouchableHighlight>
        }
      />
      <FormScroll contentContainerStyle={styles.content}>
        <Heading label={forgotPassword.title} subtitle={forgotPassword.subtitle} />
        <Input
          autoComplete="email"
          autoFocus
          error={errors.email || errors.submit}
          keyboardType="email-address"
          label={app.email}
          onChangeText={(typed) => dispatch(changeResetEmail(typed))}
          onSubmitEditing={submit}
          validated={isValid}
          value={email}
        />
        <View style={styles.button}>
          <ModalActionButtonContainer
            active={isValid}
            done={submitted}
            isLoading={loading.submit}
            label={app.submit}
            labelFontFamily={FONTS.Montserrat[600]}
            onDonePress={dismissModal}
            onPress={submit}
          />
        </View>
        <LiveText style={success && styles.success}>{success ? forgotPassword.success : ''}</LiveText>
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  close: { width: 44, height: 44, justifyContent: 'center' },
  content: { gap: 8, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 24 },
  button: { marginBottom: 12 },
  success: { padding: 12, borderRadius: 4, lineHeight: 20, color: COLORS.white, backgroundColor: COLORS.omnivore },
});
