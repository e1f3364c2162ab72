/*
 * Collects a name, an email address and a message, and sends them to the team. Values from the
 * viewer's account take precedence over typed ones, and their inputs are hidden. A press on the
 * submit control checks the fields, sends the feedback and then either shows an error above the
 * inputs or replaces the form with thanks for a moment and leaves the screen. While typed text
 * would be lost, leaving asks first.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { delay } from '@/app/utils/delay';
import { isEmailValid } from '@/app/utils/text';
import { CustomTouchableHighlight } from '@/components/CustomTouchableHighlight';
import { showFailure } from '@/components/flash/showFailure';
import { askToDropChanges } from '@/components/forms/askToDropChanges';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { FormScroll } from '@/components/forms/FormScroll';
import { useUnsaved } from '@/components/forms/useUnsaved';
import { Header } from '@/components/Header';
import { Heading } from '@/components/Heading';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { SuccessIcon } from '@/components/icons/SuccessIcon';
import { LiveText } from '@/components/LiveText';
import { useOnePress } from '@/components/useOnePress';
import { useTexts } from '@/i18n/useTexts';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { dialogs } from '@/platform/dialogs';
import { sendFeedback } from '@/services/sendFeedback';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { LabelledInput } from './LabelledInput';
import { SubmitControl } from './SubmitControl';

/**
 * These names tie the form together: they are the keys of the typed texts, of the errors and, with
 * `Label` added, of the translated labels. All three must be filled before anything is sent.
 */
const fields = ['name', 'email', 'message'] as const;
type Field = (typeof fields)[number];
/**
 * `submission` belongs to no input: it holds the message about a failed sending.
 */
type Errors = Partial<Record<Field | 'submission', string>>;

/**
 * Both the starting value of the form and what it is reset to after a successful sending.
 */
const nothing = { name: '', email: '', message: '' };

/**
 * How long the thanks stay before the screen is left, in ms.
 */
const THANKS_MS = 1000;

/** The form for a message to the team. It asks only for what is missing in the viewer's account. */
export function FeedbackModal({ navigation }: Pick<ScreenProps<'FeedbackModal'>, 'navigation'>) {
  const { feedback: texts, moreActions } = useTexts();
  const viewer = useAppSelector(selectViewer);
  const [typed, setTyped, endSave] = useUnsaved('feedback', nothing);
  const [errors, setErrors] = useState<Errors>({});
  const [isSent, setIsSent] = useState(false);

  // With `||` rather than `??`, an empty name or email in the account also falls back to the typed
  // one, just as the inputs below appear for empty values.
  const feedback = {
    email: viewer.email || typed.email,
    name: viewer.name || typed.name,
    username: viewer.username ?? '',
    message: typed.message,
  };
  // An email that has not been typed yet is no mistake here; `findErrors` reports it as missing if
  // the account has none either.
  const emailError = typed.email && !isEmailValid(feedback.email) ? texts.error.invalidEmail : undefined;

  // Returns an empty object when the form can be sent. With name and email known but no message,
  // it returns one entry, under `message`. The email error is spread last, so it would win over
  // another entry for that field.
  const findErrors = (): Errors => {
    const missing = fields.filter((field) => !feedback[field]);
    return {
      ...Object.fromEntries(missing.map((field) => [field, texts.requiredPlaceHolder])),
      ...(emailError && { email: emailError }),
    };
  };
  const [submit, isSending] = useOnePress(async () => {
    dialogs.dismissKeyboard();
    // Kept in a variable because `errors` still has its old value until the next render, too late
    // for the check below. Setting an empty result also clears what an earlier attempt left
    // behind.
    const found = findErrors();
    setErrors(found);
    // The submit control stays in the header during the thanks, so a further press must not send
    // the message twice.
    if (isSent || Object.keys(found).length > 0) return;

    const isAccepted = await sendFeedback(feedback);
    // Called for both outcomes, before the failure branch returns.
    endSave(isAccepted);
    if (!isAccepted) {
      setErrors({ submission: texts.error.errorSubmission });
      // The error line is part of this form, so somebody on another screen would not see it and
      // gets the message there instead. The typed texts are left alone, so the form can be sent
      // again.
      if (!navigation.isFocused()) showFailure(texts.error.errorSubmission);
      return;
    }
    setIsSent(true);
    // Analytics learns only whether there is an email address, not the address itself. The message
    // is sent in full.
    const data = { email_filled: feedback.email !== '', message: feedback.message };
    void sendEvent({ event: EVENT_NAMES.profile.submitFeedback, data });
    // Sent texts are no longer unsaved changes, and they should not be there when the form is used
    // again.
    setTyped(nothing);
    await delay(THANKS_MS);
    // Somebody who has gone to another tab finds an empty form when they come back.
    if (!navigation.isFocused()) setIsSent(false);
    leaveScreen(navigation);
  });

  // Only typed text counts, not what comes from the account, and spaces alone are nothing to lose.
  const hasText = fields.some((field) => typed[field].trim() !== '');
  // The last two conditions let `submit` leave the screen by itself: without them, its own
  // `leaveScreen` could meet the question about dropping changes.
  useAskBeforeLeaving(hasText && !isSending && !isSent, askToDropChanges);
  const close = () => {
    void sendEvent({ event: EVENT_NAMES.navigation.closeModal, data: { screen_name: screens.feedback } });
    leaveScreen(navigation);
  };

  // What the inputs have in common. They are locked during sending, so the text on the screen
  // stays the text that was sent.
  const inputProps = (field: Field) => ({
    editable: !isSending,
    error: errors[field],
    label: texts[`${field}Label`],
    onChangeText(text: string) {
      // Builds on the latest state, so a change to one field cannot undo a change to another made
      // before the next render.
      setTyped((known) => ({ ...known, [field]: text }));
      // Any change clears every error, including the one about sending. The next submit, or
      // leaving the email field, checks again.
      setErrors({});
    },
    value: typed[field],
  });
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        leftComponent={
          <CustomTouchableHighlight
            accessibilityLabel={moreActions.close}
            accessibilityRole="button"
            onPress={close}
            style={styles.close}
          >
            <CloseIcon height={24} width={24} />
          </CustomTouchableHighlight>
        }
        rightComponent={
          <SubmitControl
            isActive
            label={texts.send}
            onPress={submit}
            status={isSent ? 'saved' : isSending ? 'saving' : 'editing'}
          />
        }
      />
      {isSent ? (
        <View style={styles.thanks}>
          <SuccessIcon size={112} />
          <LiveText style={styles.thanksText}>{texts.success}</LiveText>
        </View>
      ) : (
        <FormScroll contentContainerStyle={styles.form}>
          <Heading label={texts.title} subtitle={texts.subtitle} />
          <ErrorLine style={styles.submission}>{errors.submission}</ErrorLine>
          {!viewer.name && (
            <LabelledInput {...inputProps('name')} autoComplete="name" placeholder={texts.requiredPlaceHolder} />
          )}
          {!viewer.email && (
            <LabelledInput
              {...inputProps('email')}
              autoCapitalize="none"
              autoComplete="email"
              keyboardType="email-address"
              onBlur={() => setErrors(emailError ? { email: emailError } : {})}
              placeholder={texts.requiredPlaceHolder}
            />
          )}
          <LabelledInput
            {...inputProps('message')}
            inputStyle={styles.message}
            multiline
            placeholder={texts.messagePlaceholder}
            textAlignVertical="top"
          />
        </FormScroll>
      )}
    </SafeAreaView>
  );
}

/**
 * The form already has a padding of 16, so the submission error adds none at its sides and lines
 * up with the inputs.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  close: { width: 48, height: 48, justifyContent: 'center' },
  form: { padding: 16 },
  submission: { paddingHorizontal: 0 },
  message: { height: 200, paddingVertical: 12 },
  thanks: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 },
  thanksText: { fontFamily: FONTS.Montserrat[700], fontSize: 18, lineHeight: 26, textAlign: 'center' },
});
