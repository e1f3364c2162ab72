import { useState } from 'react';

import { ErrorLine } from '@/components/forms/ErrorLine';
import { PasswordInput } from '@/components/forms/PasswordInput';
import { LiveText } from '@/components/LiveText';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectSignupState } from '@/state/signup/selectors';
import { setSignupState } from '@/state/signup/signupSlice';

import { AuthScreen } from './form/AuthScreen';
import { BlueBackgroundHeader } from './form/BlueBackgroundHeader';
import { Button } from './form/Button';
import { ErrorText } from './form/ErrorText';
import { useEmailParam } from './useEmailParam';
import { usePasswordReset } from './usePasswordReset';
import { useSubmitPassword } from './useSubmitPassword';

/** Asks a returning person for the password of the address that they typed before. */
export function LogIn({ navigation, route }: ScreenProps<'LogIn'>) {
  const email = useEmailParam(route.params);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isBusy = useAppSelector(selectSignupState) === 'loading';
  const [password, setPassword] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const submitPassword = useSubmitPassword(email, setErrorMessage);
  const { isSending, isSent, handleForgotPassword } = usePasswordReset(email, setErrorMessage);

  const goBack = () => {
    dispatch(setSignupState({ state: 'initial' }));
    leaveScreen(navigation);
  };
  const handleSubmit = () => {
    if (!isBusy) void submitPassword(password);
  };

  return (
    <AuthScreen header={<BlueBackgroundHeader email={email} goBack={goBack} screen="LogIn" />}>
      <PasswordInput
        accessibilityLabel="password"
        autoComplete="current-password"
        error={errorMessage !== ''}
        label={t('simpleSignUp.textInput.password.label')}
        onChangeText={setPassword}
        onSubmitEditing={handleSubmit}
        placeholder={t('simpleSignUp.textInput.password.placeholder')}
        returnKeyType="go"
        value={password}
      />
      <ErrorLine>{errorMessage}</ErrorLine>
      <Button loading={isBusy} onPress={handleSubmit}>
        {t('simpleSignUp.button.login')}
      </Button>
      <Button
        disabled={isSent}
        hitSlop={6}
        loading={isSending}
        mode="text"
        onPress={handleForgotPassword}
        size="small"
        style={{ alignSelf: 'center', marginTop: 12 }}
      >
        {t('simpleSignUp.button.forgotPassword')}
      </Button>
      {isSent && (
        <LiveText style={{ marginTop: 8, textAlign: 'center' }}>{t('simpleSignUp.button.forgotPasswordSent')}</LiveText>
      )}
      <ErrorText />
    </AuthScreen>
  );
}
