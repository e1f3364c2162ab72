import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useEveryMinute } from '@/components/useEveryMinute';
import { useTranslation } from '@/i18n/i18n';

/** The date above the first message of a day: at midnight "Today" becomes "Yesterday". */
export function DayLine({ time }: { time: number }) {
  const { t } = useTranslation('chat');
  const text = useEveryMinute(() => {
    const day = dayjs(time);
    const today = dayjs();
    if (day.isSame(today, 'day')) return t('today');
    if (day.isSame(today.subtract(1, 'day'), 'day')) return t('yesterday');
    return day.toDate().toLocaleDateString(dayjs.locale(), dateFormat(day.isSame(today, 'year')));
  });
  return <CustomText style={styles.day}>{text}</CustomText>;
}

const dateFormat = (isThisYear: boolean): Intl.DateTimeFormatOptions => ({
  weekday: isThisYear ? 'short' : undefined,
  day: 'numeric',
  month: 'long',
  year: isThisYear ? undefined : 'numeric',
});

const styles = StyleSheet.create({
  day: {
    marginTop: 16,
    marginBottom: 8,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: COLORS.liquorice.p70,
  },
});
