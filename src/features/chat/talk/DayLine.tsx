import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

/** Stands above the first message of a day. */
export function DayLine({ time }: { time: number }) {
  const { t } = useTranslation('chat');
  const day = dayjs(time);
  const today = dayjs();
  const names = [
    [today, t('today')],
    [today.subtract(1, 'day'), t('yesterday')],
  ] as const;
  const name = names.find(([known]) => known.isSame(day, 'day'))?.[1];
  return (
    <CustomText style={styles.day}>
      {name ?? day.toDate().toLocaleDateString(dayjs.locale(), looks(day.isSame(today, 'year')))}
    </CustomText>
  );
}

const looks = (isThisYear: boolean): Intl.DateTimeFormatOptions => ({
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
