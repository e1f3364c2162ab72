/*
 * Puts the sentence from `sentenceOf` into text, with a heavier label in front if the activity is
 * about a donation. The texts are nested, so that label and sentence run on as one paragraph, also
 * behind the name that the card puts before them.
 */
import { StyleSheet } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { isAboutDonation, sentenceOf } from './sentences';

/** What happened, without the name of the member who did it. */
export function NotificationText({ notif }: { notif: ActivityNotificationRecord }) {
  const { t } = useTranslation();
  return (
    <CustomText>
      {isAboutDonation(notif) && <CustomText style={styles.label}>{t('notificationCard.challenge')}</CustomText>}
      {sentenceOf(notif, t)}
    </CustomText>
  );
}

const styles = StyleSheet.create({ label: { fontFamily: FONTS.Montserrat[600] } });
