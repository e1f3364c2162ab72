import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useAppTheme } from '@/app/theme';
import { isEmailValid, withoutSpaces } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { FormField } from '@/components/forms/FormField';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { device } from '@/platform/device';
import { useAppSelector } from '@/state/hooks';
import { selectSignupMethod, selectSignupState } from '@/state/signup/selectors';

import { AuthScreen } from './form/AuthScreen';
import { BlueBackgroundHeader } from './form/BlueBackgroundHeader';
import { Button } from './form/Button';
import { ErrorText } from './form/ErrorText';
import { provenUser } from './provenUser';
import { AppleProvider } from './providers/AppleProvider';
import { GoogleProvider } from './providers/GoogleProvider';
import { useEmailLookUp } from './useEmailLookUp';

const problemOf = (email: string) => {
  if (!email) return 'simpleSignUp.validation.email.required';
  return isEmailValid(email) ? undefined : 'simpleSignUp.validation.email.email';
};

/** The one way in for new and returning people: by email address, Apple or Google. */
export function SignUpSingleAuth({ navigation }: Pick<ScreenProps<'SignUpSingleAuth'>, 'navigation'>) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const isBusy = useAppSelector(selectSignupState) === 'loading';
  const method = useAppSelector(selectSignupMethod);
  const lookUp = useEmailLookUp();
  const typedBefore = useAppSelector((state) => state.auth.index.email);
  const { control, handleSubmit } = useForm({ mode: 'onBlur', defaultValues: { email: typedBefore } });
  const onEmailSubmit = handleSubmit(({ email }) => (isBusy ? undefined : lookUp(email)));
  // The other pages lie above this one and close with it, so the sign-up cannot continue.
  useEffect(() => provenUser.forget, []);
  const isBusyWith = (name: typeof method) => isBusy && method === name;

  return (
    <AuthScreen header={<BlueBackgroundHeader goBack={() => leaveScreen(navigation)} screen="Entry" />}>
      <FormField
        accessibilityLabel="email"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        clean={withoutSpaces}
        control={control}
        keyboardType="email-address"
        label={t('simpleSignUp.textInput.email.label')}
        name="email"
        onSubmitEditing={onEmailSubmit}
        problemOf={problemOf}
        returnKeyType="next"
        textContentType="username"
      />
      <Button disabled={isBusy && method !== 'email'} loading={isBusyWith('email')} onPress={onEmailSubmit}>
        {t('simpleSignUp.button.continueEmail')}
      </Button>
      <View style={styles.divider}>
        <View style={styles.line} />
        <CustomText style={[styles.dividerText, { color: colors.placeholder, backgroundColor: colors.surface }]}>
          {t('simpleSignUp.labels.divider')}
        </CustomText>
      </View>
      {device.os === 'ios' && <AppleProvider disabled={isBusy} loading={isBusyWith('apple')} />}
      <GoogleProvider disabled={isBusy} loading={isBusyWith('google')} />
      <ErrorText />
    </AuthScreen>
  );
}

const styles = StyleSheet.create({
  divider: { height: 24, marginVertical: 20, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: COLORS.liquorice.p40 },
  dividerText: { paddingHorizontal: 12 },
});
