/*
 * Draws the screen on which a reason for a report is picked. The route's parameters are parsed
 * into an item and a type, and the type selects the reasons, their labels and the subtitle. A
 * press on a reason either opens a screen for details or sends the report at once; the pills are
 * disabled while it is being sent. If the item yields a member, one more pill reveals the offer to
 * block them, without a report being sent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { Header } from '@/components/Header';
import { Heading } from '@/components/Heading';
import { Pill } from '@/components/Pill';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { OfferToBlockMember } from './OfferToBlockMember';
import { getUserFromReportItem, parseReportedItem } from './reportedItem';
import { REPORT_REASONS, parseReportType } from './reportReasons';
import { useReporting } from './useReporting';

/** Asks why a post, an entity or a member is reported. */
export function Report({ navigation, route }: ScreenProps<'Report'>) {
  const { t } = useTranslation();
  // The route may come without parameters. Both parsers then get undefined, and their results are
  // used from here on instead of the raw values.
  const { previousScreen, ...params } = route.params ?? {};
  const item = parseReportedItem(params.item);
  const type = parseReportType(params.type);
  const member = getUserFromReportItem(item, type);
  // With `returnObjects` the translation is a whole table, here from reason to label, and not a
  // single text.
  const labels: Record<string, string> = t(`report.${type}`, { returnObjects: true });
  const subtitles: Record<string, string> = t('report.subtitle', { returnObjects: true });
  const { report, isSending, submitError } = useReporting(item, type);
  // Nothing sets this back, so the offer stays until the screen closes.
  const [isBlockOffered, setIsBlockOffered] = useState(false);

  const trackClosing = useEffectEvent(() => {
    const data = { screen_name: previousScreen, entity_type: type, entity_id: item._id };
    void sendEvent({ event: EVENT_NAMES.report.discardReport, data });
  });
  // With the empty list the cleanup waits until the screen unmounts. Pushing 'ReportDetails' on
  // top leaves this screen mounted, so that sends no event. The effect event supplies the values
  // of the latest render, not those of the first.
  useEffect(() => () => trackClosing(), []);

  // 'ReportDetails' gets the key of the reason. A report sent from here carries the translated
  // label instead, or the key if there is no label.
  const choose = (reason: string, askForDetails: boolean) => {
    if (askForDetails) navigation.push('ReportDetails', { reportReason: reason, item, type });
    else void report(labels[reason] ?? reason);
  };
  const subject = type === 'user' && item.username ? `@${item.username}` : t('app.thisMasculine');

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} previousScreen={previousScreen} screen={screens.report} />
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Heading label={t('report.title', { type: subject })} subtitle={subtitles[type]}>
          {null}
        </Heading>
        {Object.entries(REPORT_REASONS[type]).map(([reason, askForDetails]) => (
          <Pill
            chevron={askForDetails}
            disabled={isSending}
            key={reason}
            loading={isSending}
            onPress={() => choose(reason, askForDetails)}
          >
            {labels[reason]}
          </Pill>
        ))}
        {member && (
          <Pill chevron={false} disabled={isSending} loading={isSending} onPress={() => setIsBlockOffered(true)}>
            {t('report.justBlock')}
          </Pill>
        )}
        {isBlockOffered && <OfferToBlockMember user={member} />}
        <ErrorLine>{submitError}</ErrorLine>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { padding: 16 },
});
