/*
 * Lays out the diary section: a title, then a card with the calendar above the switch for the
 * daily reminder. It holds no state and passes both of its props on to the calendar; the reminder
 * needs neither.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { HorizontalLine } from '@/components/HorizontalLine';
import { useTranslation } from '@/i18n/i18n';

import { SectionTitle } from '../tab/SectionTitle';
import { Calendar } from './Calendar';
import { DailyReminder } from './DailyReminder';

interface Props {
  isRefreshing: boolean;
  /**
   * Counts as false if left out. The calendar opens today's note when this turns true, or at once
   * if it is true from the start.
   */
  openTodaysDiaryEntry?: boolean;
}

/** A member's private notes on what they did for others and for the planet. */
export function ImpactDiary({ isRefreshing, openTodaysDiaryEntry = false }: Props) {
  const { t } = useTranslation();
  return (
    <View>
      <SectionTitle>{t('challenge.impactDiary.title')}</SectionTitle>
      <View style={styles.card}>
        <Calendar isRefreshing={isRefreshing} openTodaysDiaryEntry={openTodaysDiaryEntry} />
        <HorizontalLine style={styles.line} />
        <DailyReminder />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    padding: 12,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p40,
    borderRadius: 8,
    borderWidth: 1,
  },
  line: { marginHorizontal: 0 },
});
