import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { ActionButton } from '@/components/ActionButton';
import { CustomText } from '@/components/CustomText';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { gapBetween } from '@/i18n/joinWords';
import { useTexts } from '@/i18n/useTexts';
import type { AppNavigation } from '@/navigation/routes';
import { device } from '@/platform/device';
import type { SignUpProgress } from '@/services/auth/signUpProgress';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { useAttempt } from '../useAttempt';
import { toggleShowHidePassword } from './fields';
import { FormPage } from './FormPage';
import { Input } from './Input';
import {
  changeSignUp,
  isSignUpReady,
  submitSignUp,
  validateSignUp,
  validateSignUpIfFilled,
  type SignUpField,
} from './signUpForm';
import { SubmitError } from './SubmitError';
import { SwitchLine } from './SwitchLine';
import { useDebounced } from './useDebounced';

const DEBOUNCE_MS = 500;

interface Props {
  navigation: Pick<AppNavigation, 'navigate'>;
  toggleLoginSignup: () => void;
}

/** The sign-up tab of the sheet. */
export function SignUpScreen({ navigation, toggleLoginSignup }: Props) {
  const { app, referral, signUp } = useTexts();
  const dispatch = useAppDispatch();
  const { index, signUpStatus } = useAppSelector((state) => state.auth);
  const isReady = useAppSelector(isSignUpReady);
  const { errors, loading, validated } = signUpStatus;
  const [referralCode, setReferralCode] = useState('');
  const getSignal = useAttempt();
  const [progress] = useState<SignUpProgress>(() => ({ email: '', passwords: [] }));
  const debounced = {
    username: useDebounced(DEBOUNCE_MS),
    email: useDebounced(DEBOUNCE_MS),
    password: useDebounced(DEBOUNCE_MS),
  };

  const open = useEffectEvent(() => {
    for (const field of ['username', 'email', 'password'] as const) dispatch(validateSignUpIfFilled(field, progress));
  });
  useEffect(() => open(), []);

  const change = (field: SignUpField) => (typed: string) => {
    dispatch(changeSignUp(field, typed));
    // An emptied field shows no error, but one that contains only spaces does.
    const validate = typed ? validateSignUp : validateSignUpIfFilled;
    debounced[field](() => dispatch(validate(field, progress)));
  };
  const submit = () => {
    Keyboard.dismiss();
    void dispatch(submitSignUp(referralCode, progress, getSignal()));
  };
  const openUserAgreement = () => {
    const uri = config.app.userAgreementLink;
    void sendEvent({
      event: EVENT_NAMES.link.tapLink,
      data: { screen_name: screens.signUp, link_url: uri, in_text: false },
    });
    navigation.navigate('WebViewContainer', { uri, screen: screens.signUp });
  };

  /** The only keyboard on Android that suggests no words. */
  const plainKeyboard = device.os === 'android' ? 'visible-password' : 'default';

  return (
    <FormPage footer={<SwitchLine action={signUp.logIn} onPress={toggleLoginSignup} question={signUp.hasAccount} />}>
      <Input
        autoComplete="email"
        error={errors.email}
        keyboardType="email-address"
        label={app.email}
        loading={loading.email}
        onChangeText={change('email')}
        // Members log in with their email address, so that is the user name for a password manager to save.
        textContentType="username"
        validated={validated.email}
        value={index.email}
      >
        {errors.email === signUp.errors.emailTaken && (
          <View style={styles.logIn}>
            <CustomText style={styles.logInText}>{signUp.loginAttempt}</CustomText>
            <ActionButton
              borderRadius={17}
              isActive
              isSmall
              label={signUp.logIn}
              onPress={toggleLoginSignup}
              paddingHorizontal={16}
            />
          </View>
        )}
      </Input>
      <Input
        autoComplete="new-password"
        error={errors.password}
        keyboardType="default"
        label={app.password}
        onChangeText={change('password')}
        passwordToggle={index.showPassword ? 'hide' : 'show'}
        placeholder={signUp.passwordPlaceholder}
        secureTextEntry={!index.showPassword}
        toggleShowHidePassword={() => dispatch(toggleShowHidePassword())}
        value={index.password}
      />
      <Input
        autoComplete="off"
        error={errors.username}
        keyboardType={plainKeyboard}
        label={app.username}
        loading={loading.username}
        onChangeText={change('username')}
        placeholder={signUp.usernamePlaceholder}
        validated={validated.username}
        value={index.username}
      />
      <Input
        autoComplete="off"
        keyboardType={plainKeyboard}
        label={referral.referralCode}
        onChangeText={(typed) => setReferralCode(typed.trim().toUpperCase())}
        placeholder={referral.referralCodePlaceholder}
        referral
        value={referralCode}
      />
      <SubmitError error={errors.submit} />
      <ModalActionButtonContainer
        active={isReady}
        isLoading={loading.submit}
        label={signUp.submit}
        labelFontFamily={FONTS.Montserrat[600]}
        onPress={submit}
      />
      <Pressable accessibilityRole="link" onPress={openUserAgreement} style={styles.agreement}>
        <CustomText style={styles.agreementText}>
          {signUp.acknowledgement + gapBetween(signUp.acknowledgement, signUp.agreement)}
          <CustomText style={[styles.agreementText, styles.link]}>{signUp.agreement}</CustomText>
        </CustomText>
      </Pressable>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  logIn: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  logInText: { flexShrink: 1 },
  agreement: { minHeight: 44, marginTop: 8, justifyContent: 'center' },
  agreementText: { fontSize: 12, lineHeight: 18, textAlign: 'center' },
  link: { color: COLORS.ocean.p100 },
});
