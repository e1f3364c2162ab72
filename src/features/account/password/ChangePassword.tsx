import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { delay } from '@/app/utils/delay';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { EyeToggle } from '@/components/forms/EyeToggle';
import { FormScroll } from '@/components/forms/FormScroll';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { changePassword } from '@/services/auth/changePassword';
import { requestResetMail } from '@/services/auth/requestResetMail';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { FormScreen } from '../FormScreen';
import { LabelledInput } from '../LabelledInput';
import { SubmitControl } from '../SubmitControl';
import { useSaving } from '../useSaving';
import { findPasswordErrors, type PasswordErrors, type Passwords } from './passwordErrors';
import { ResetMailSheet } from './ResetMailSheet';

const screen = screens.changePassword;

function trackPress(type: string): void {
  const event = events.action.buttonPressed({ type, event: options.actions.submit });
  void sendEvent({ event: [screen, categories.action, event].join('_') });
}

const labels = {
  current: 'currentPasswordLabel',
  next: 'newPasswordLabel',
  repeated: 'confirmNewPasswordLabel',
} as const satisfies Record<keyof Passwords, string>;

interface FieldProps {
  field: keyof Passwords;
  value: string;
  editable: boolean;
  error?: string;
  beside?: React.ReactNode;
  onChange: (field: keyof Passwords, text: string) => void;
}

function PasswordField({ field, value, editable, error, beside, onChange }: FieldProps) {
  const { t } = useTranslation('changePassword');
  const [isShown, setIsShown] = useState(false);
  const label = t(labels[field]);
  const isCurrent = field === 'current';
  return (
    <LabelledInput
      autoCapitalize="none"
      autoComplete={isCurrent ? 'current-password' : 'new-password'}
      autoCorrect={false}
      beside={beside}
      editable={editable}
      end={
        <EyeToggle
          icon={isShown ? 'eye' : 'eye-slash'}
          iconSize={16}
          mode={isShown ? 'hide' : 'show'}
          onPress={() => setIsShown(!isShown)}
        />
      }
      error={error && `* ${error}`}
      label={label}
      onChangeText={(text) => onChange(field, text)}
      placeholder={label}
      secureTextEntry={!isShown}
      submitBehavior="blurAndSubmit"
      textContentType={isCurrent ? 'password' : 'newPassword'}
      value={value}
    />
  );
}

/** The link that sends a password reset email. */
function ForgotPassword({ showError }: { showError: (hasFailed: boolean) => void }) {
  const { t } = useTranslation('changePassword');
  const navigation = useAppNavigation();
  const { email = '' } = useAppSelector(selectViewer);
  const [isSent, setIsSent] = useState(false);

  const [openForgotPassword, isSending] = useOnePress(async () => {
    trackPress(options.types.forgotPassword);
    if (!email) {
      navigation.navigate('WebViewContainer', { uri: `${config.sharing.rootUrl}forgot` });
      return;
    }
    showError(false);
    const outcome = await requestResetMail(email);
    if (!navigation.isFocused()) return;
    if (outcome.isSent) setIsSent(true);
    else showError(true);
  });
  return (
    <>
      <Pressable accessibilityRole="button" aria-busy={isSending} hitSlop={12} onPress={openForgotPassword}>
        <CustomText style={[styles.link, isSending && styles.busyLink]}>{t('forgotPassword')}</CustomText>
      </Pressable>
      <ResetMailSheet email={email} onClose={() => setIsSent(false)} visible={isSent} />
    </>
  );
}

/** How long after the answer the banner appears, in ms. */
const BANNER_DELAY_MS = 1000;
const noPasswords: Passwords = { current: '', next: '', repeated: '' };

export function ChangePassword() {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [passwords, setPasswords] = useState(noPasswords);
  const [errors, setErrors] = useState<PasswordErrors>({});
  const { current, next, repeated } = passwords;

  useEffect(() => void sendEvent({ event: EVENT_NAMES.settings.viewChangePassword }), []);

  const save = async () => {
    trackPress(options.types.changePassword);
    const result = await dispatch(changePassword({ password: current, newPassword: next }));
    // A form that is covered by another screen does not close, and must not keep the passwords. Any other form has
    // closed when the banner appears, so nobody sees its fields being cleared.
    if (result === 'changed') void delay(BANNER_DELAY_MS).then(() => setPasswords(noPasswords));
    if (result === 'incorrect') setErrors({ current: 'changePassword.errors.incorrectPassword' });
    if (result === 'failed') setErrors({ submission: 'changePassword.errors.submit' });
    return result === 'changed';
  };
  const { status, startSaving } = useSaving({ field: 'password', save, closeAfter: 500, bannerAfter: BANNER_DELAY_MS });
  const submit = () => {
    if (status !== 'editing') return;
    const found = findPasswordErrors(passwords);
    setErrors(found);
    if (Object.keys(found).length === 0) startSaving();
  };

  const fieldProps = (field: keyof Passwords) => ({
    field,
    value: passwords[field],
    editable: status === 'editing',
    onChange(changed: keyof Passwords, text: string) {
      setPasswords((known) => ({ ...known, [changed]: text }));
      setErrors({});
    },
  });
  return (
    <FormScreen
      previousScreen={screens.settings}
      screen={screen}
      submit={
        <SubmitControl
          isActive={[current, next, repeated].every(Boolean)}
          label={t('changePassword.submit')}
          onPress={submit}
          status={status}
        />
      }
      title={t('changePassword.title')}
    >
      <FormScroll contentContainerStyle={styles.form}>
        <PasswordField
          {...fieldProps('current')}
          beside={
            <ForgotPassword
              showError={(hasFailed) => setErrors(hasFailed ? { submission: 'forgotPassword.errors.submit' } : {})}
            />
          }
          error={errors.current && t(errors.current)}
        />
        <PasswordField {...fieldProps('next')} />
        <PasswordField {...fieldProps('repeated')} error={errors.next && t(errors.next)} />
        <ErrorLine>{errors.submission && t(errors.submission)}</ErrorLine>
      </FormScroll>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  form: { padding: 16 },
  link: { fontFamily: FONTS.Montserrat[600], fontSize: 14, lineHeight: 20, color: COLORS.tangerine.p100 },
  busyLink: { opacity: 0.5 },
});
