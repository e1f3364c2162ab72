import { useEffect, useEffectEvent } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useTexts } from '@/i18n/useTexts';
import type { AppNavigation } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { options } from '@/tracking/vocabulary';

import { useAttempt } from '../useAttempt';
import { toggleShowHidePassword } from './fields';
import { FormPage } from './FormPage';
import { Input } from './Input';
import {
  changeLogIn,
  isLogInReady,
  submitLogIn,
  validateLogIn,
  validateLogInIfFilled,
  type LogInField,
} from './logInForm';
import { SubmitError } from './SubmitError';
import { SwitchLine } from './SwitchLine';
import { useDebounced } from './useDebounced';

const DEBOUNCE_MS = 200;

interface Props {
  navigation: Pick<AppNavigation, 'navigate'>;
  toggleLoginSignup: () => void;
}

/** The log-in tab of the sheet. */
export function LoginScreen({ navigation, toggleLoginSignup }: Props) {
  const { app, logIn, signUp } = useTexts();
  const dispatch = useAppDispatch();
  const { index, logInStatus } = useAppSelector((state) => state.auth);
  const isReady = useAppSelector(isLogInReady);
  const { errors, loading, validated } = logInStatus;
  const getSignal = useAttempt();
  const debounced = { email: useDebounced(DEBOUNCE_MS), password: useDebounced(DEBOUNCE_MS) };

  const open = useEffectEvent(() => {
    void sendEvent({ event: EVENT_NAMES.login.view, data: { authentication_mode: options.auth.types.email } });
    dispatch(validateLogInIfFilled('email'));
    dispatch(validateLogInIfFilled('password'));
  });
  useEffect(() => open(), []);

  const change = (field: LogInField) => (typed: string) => {
    dispatch(changeLogIn(field, typed));
    // An emptied field shows no error, but one that contains only spaces does.
    debounced[field](() => dispatch(typed ? validateLogIn(field) : validateLogInIfFilled(field)));
  };
  const submit = () => {
    Keyboard.dismiss();
    dispatch(submitLogIn(getSignal()));
  };
  const goToForgotPassword = () => {
    navigation.navigate('ForgotPasswordModal');
    void sendEvent({ event: EVENT_NAMES.forgotPassword.tapForgotPassword });
  };

  return (
    <FormPage footer={<SwitchLine action={logIn.signUp} onPress={toggleLoginSignup} question={logIn.isNew} />}>
      <Input
        autoComplete="email"
        autoFocus
        error={errors.email}
        keyboardType="email-address"
        label={app.email}
        onChangeText={change('email')}
        textContentType="username"
        validated={validated.email}
        value={index.email}
      />
      <Input
        autoComplete="current-password"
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
      {/* The store has only the key of the message. */}
      <SubmitError error={errors.submit && (getEntry<string>(logIn.errors, errors.submit) ?? errors.submit)} />
      <Pressable accessibilityRole="button" onPress={goToForgotPassword} style={styles.forgotten}>
        <CustomText style={styles.forgottenText}>{logIn.forgotPassword}</CustomText>
      </Pressable>
      <ModalActionButtonContainer
        active={isReady}
        isLoading={loading.submit}
        label={logIn.submit}
        labelFontFamily={FONTS.Montserrat[600]}
        onPress={submit}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  forgotten: { minHeight: 44, marginBottom: 8, alignSelf: 'center', justifyContent: 'center' },
  forgottenText: { textAlign: 'center' },
});
