import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTexts } from '@/i18n/useTexts';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { noteOfDay } from '@/state/diaryEntries/noteOfDay';
import { useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { CalendarDay } from './CalendarDay';
import { CalendarHead } from './CalendarHead';
import { dayText, weekdayLetters } from './dateTexts';
import { compareDays, type Day, dayOf, type Month } from './days';
import { DiaryEntryModal } from './DiaryEntryModal';
import { getMonthCalendar } from './getMonthCalendar';
import { useDiaryMonth } from './useDiaryMonth';
import { useNoteEditor } from './useNoteEditor';
import { useToday } from './useToday';

interface Props {
  /** The tab is being refreshed. */
  isRefreshing: boolean;
  /** Becomes true when the member opens a reminder. */
  openTodaysDiaryEntry: boolean;
}

/** The diary, a month at a time; each day up to today opens its note. */
export function Calendar({ isRefreshing, openTodaysDiaryEntry }: Props) {
  const texts = useTexts();
  const language = useAppSelector(selectDeviceLanguage);
  const diaryEntries = useAppSelector((state) => state.diaryEntries);
  const isFocused = useIsFocused();
  const today = useToday();
  /** Undefined for the present month, so that the calendar moves on when the next month begins. */
  const [chosenMonth, setChosenMonth] = useState<Month>();
  const { year, month } = chosenMonth ?? today;
  // The end of a refresh counts as a visit, and each visit fetches the month again if that has failed before.
  const isWaiting = useDiaryMonth(month, isFocused && !isRefreshing);
  const [editor, openEditor] = useNoteEditor(today);

  // Members who leave the tab come back to the present month.
  useFocusEffect(useCallback(() => () => setChosenMonth(undefined), []));

  const openDay = (day: Day, is_today: boolean) => {
    void sendEvent({ event: EVENT_NAMES.impactDiary.selectDiaryEntry, data: { is_today } });
    openEditor(day, noteOfDay({ diaryEntries }, day));
  };
  // Not `today`, which may still be yesterday when a reminder wakes the app.
  const openToday = useEffectEvent(() => openDay(dayOf(new Date()), true));
  useEffect(() => {
    if (openTodaysDiaryEntry) openToday();
  }, [openTodaysDiaryEntry]);

  const renderDay = (day: number, column: number) => {
    const date = { year, month, day };
    const isToday = compareDays(date, today) === 0;
    const isFuture = compareDays(date, today) > 0;
    return (
      <CalendarDay
        day={day}
        hasNote={Boolean(noteOfDay({ diaryEntries }, date))}
        isToday={isToday}
        key={column}
        onPress={isFuture ? undefined : () => openDay(date, isToday)}
      />
    );
  };

  return (
    <View>
      <CalendarHead onChange={setChosenMonth} present={today} shown={{ year, month }} />
      <View style={styles.week}>
        {weekdayLetters(texts, language).map((letter, column) => (
          <CustomText key={column} style={styles.weekday}>
            {letter}
          </CustomText>
        ))}
      </View>
      {isWaiting ? (
        <View style={styles.waiting}>
          <Loading color={COLORS.tangerine.p100} />
        </View>
      ) : (
        getMonthCalendar({ year, month }).map((week, row) => (
          <View key={row} style={styles.week}>
            {week.map((day, column) =>
              day === '' ? <View key={column} style={styles.empty} /> : renderDay(day, column),
            )}
          </View>
        ))
      )}
      <DiaryEntryModal date={dayText(editor.day, today, texts, language)} editor={editor} isFocused={isFocused} />
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: 8, fontSize: 12, textAlign: 'center', color: COLORS.liquorice.p70 },
  empty: { flex: 1 },
  waiting: { height: 240, alignItems: 'center', justifyContent: 'center' },
});
