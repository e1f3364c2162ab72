import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { askToDropChanges } from '@/components/forms/askToDropChanges';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { FormScroll } from '@/components/forms/FormScroll';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { useUnsaved } from '@/components/forms/useUnsaved';
import { Header } from '@/components/Header';
import { HeaderPill } from '@/components/HeaderPill';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { dialogs } from '@/platform/dialogs';
import { screens } from '@/tracking/vocabulary';

import { parseReportedItem } from './reportedItem';
import { parseReportReason, parseReportType } from './reportReasons';
import { useReporting } from './useReporting';

/** Asks for details about the reason of a report. */
export function ReportDetails({ navigation, route }: ScreenProps<'ReportDetails'>) {
  const { t } = useTranslation();
  const params = route.params ?? {};
  const item = parseReportedItem(params.item);
  const type = parseReportType(params.type);
  const reason = parseReportReason(type, params.reportReason);
  const labels: Record<string, string> = t(`report.${type}`, { returnObjects: true });
  const questions: Record<string, string> = t(`reportDetails.questions.${type}`, { returnObjects: true });
  const { report, isSending, submitError } = useReporting(item, type);
  const [answer, setAnswer, endSave] = useUnsaved(`report ${type} ${item._id} ${reason}`, '');
  const [hasError, setHasError] = useState(false);

  useAskBeforeLeaving(answer.trim() !== '' && !isSending, askToDropChanges);

  const submit = async () => {
    const isBlank = answer.trim() === '';
    setHasError(isBlank);
    if (isBlank) return;
    dialogs.dismissKeyboard();
    endSave(await report(`${labels[reason]} - ${answer}`, () => setAnswer('')));
  };

  const question = questions[reason] ?? questions.others;
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        canGoBack
        navigation={navigation}
        previousScreen={screens.report}
        rightComponent={
          <HeaderPill
            disabled={isSending}
            isBusy={isSending}
            label={t('app.submit')}
            onPress={submit}
            style={isSending && styles.sending}
          />
        }
        screen={screens.reportDetails}
      />
      <FormScroll contentContainerStyle={styles.content}>
        <CustomText accessibilityRole="header" style={styles.question}>
          {question}
        </CustomText>
        <SharedTextInput
          accessibilityLabel={question}
          editable={!isSending}
          multiline
          onChangeText={setAnswer}
          placeholder={t('reportDetails.placeholder')}
          style={[styles.answer, hasError && styles.wrongAnswer]}
          textAlignVertical="top"
          value={answer}
        />
        <ErrorLine>{hasError ? t('reportDetails.errors.answer') : ''}</ErrorLine>
        <ErrorLine>{submitError}</ErrorLine>
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  sending: { opacity: 0.5 },
  content: { padding: 16 },
  question: { marginBottom: 12, fontFamily: FONTS.Montserrat[700], fontSize: 20, lineHeight: 24 },
  answer: { minHeight: 100, padding: 12, borderColor: COLORS.liquorice.p50, borderRadius: 8, borderWidth: 1 },
  wrongAnswer: { borderColor: COLORS.strawberry.p100 },
});
