/*
 * Shows which month the calendar is at and lets the member step through the months one at a time.
 * It keeps no state: a press hands the new month to `onChange`, and the caller passes it back as
 * `shown`. Both arrows come from one function, which differs only by the sign of its step.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ChevronLeftIcon } from '@/components/icons/ChevronLeftIcon';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { useTexts } from '@/i18n/useTexts';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { monthText } from './dateTexts';
import { compareMonths, type Month, monthAfter } from './days';

/** The calendar goes back no further. */
const firstMonth: Month = { year: 2021, month: 1 };

interface Props {
  shown: Month;
  present: Month;
  /** Called with the chosen month, or with nothing for the present one. */
  onChange: (month: Month | undefined) => void;
}

/** The name of the shown month, between the arrows to the months before and after it. */
export function CalendarHead({ shown, present, onChange }: Props) {
  const texts = useTexts();
  const language = useAppSelector(selectDeviceLanguage);

  const arrow = (steps: -1 | 1) => {
    const next = monthAfter(shown, steps);
    // Both limits can themselves be reached. With January 2021 shown, the step back falls before
    // `firstMonth`, so there is no arrow. The empty view is as wide as an arrow and keeps the
    // month's name in the middle.
    if (compareMonths(next, firstMonth) < 0 || compareMonths(next, present) > 0) return <View style={styles.arrow} />;
    const isPresent = compareMonths(next, present) === 0;
    const press = () => {
      onChange(isPresent ? undefined : next);
      // If the present month is March 2024, going forward from January reports "later", and from
      // February "current".
      const change_direction = steps < 0 ? 'earlier' : isPresent ? 'current' : 'later';
      void sendEvent({ event: EVENT_NAMES.impactDiary.changeDiaryMonth, data: { change_direction } });
    };
    const Icon = steps < 0 ? ChevronLeftIcon : ChevronRightIcon;
    // The label names the month that the arrow leads to, not the one that is shown.
    return (
      <Pressable
        accessibilityLabel={monthText(next, texts, language)}
        accessibilityRole="button"
        onPress={press}
        style={styles.arrow}
      >
        <Icon height={20} width={20} />
      </Pressable>
    );
  };

  return (
    <View style={styles.head}>
      {arrow(-1)}
      <CustomText accessibilityRole="header" style={styles.month}>
        {monthText(shown, texts, language)}
      </CustomText>
      {arrow(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  month: { fontFamily: FONTS.Montserrat[600], fontSize: 16, color: COLORS.liquorice.p100 },
});
