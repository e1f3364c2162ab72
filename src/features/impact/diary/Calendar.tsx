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
import { dayText, weekdaySigns } from './dateTexts';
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
  /** Undefined for the present month: when that ends, the calendar moves on to the next one. */
  const [chosen, setChosen] = useState<Month>();
  const { year, month } = chosen ?? today;
  const isWaiting = useDiaryMonth(month, isFocused && !isRefreshing);
  const [editor, openEditor] = useNoteEditor(today);

  useFocusEffect(useCallback(() => () => setChosen(undefined), []));

  const openDay = (day: Day, is_today: boolean) => {
    void sendEvent({ event: EVENT_NAMES.impactDiary.selectDiaryEntry, data: { is_today } });
    openEditor(day, noteOfDay({ diaryEntries }, day));
  };
  // Not `today`: a reminder may wake the app before that has changed to the new day.
  const openToday = useEffectEvent(() => openDay(dayOf(new Date()), true));
  useEffect(() => {
    if (openTodaysDiaryEntry) openToday();
  }, [openTodaysDiaryEntry]);

  const cell = (day: number, column: number) => {
    const date = { year, month, day };
    const distance = compareDays(date, today);
    return (
      <CalendarDay
        day={day}
        hasNote={Boolean(noteOfDay({ diaryEntries }, date))}
        isToday={distance === 0}
        key={column}
        onPress={distance > 0 ? undefined : () => openDay(date, distance === 0)}
      />
    );
  };

  return (
    <View>
      <CalendarHead onChange={setChosen} present={today} shown={{ year, month }} />
      <View style={styles.week}>
        {weekdaySigns(texts, language).map((sign, column) => (
          <CustomText key={column} style={styles.weekday}>
            {sign}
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
            {week.map((day, column) => (day === '' ? <View key={column} style={styles.empty} /> : cell(day, column)))}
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
