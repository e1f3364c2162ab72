import { hoursArrayIntoText, type DayHours } from '@/app/utils/format';

/** When a place is open on a day of the week, as "12 noon - 9pm,10pm - 12 midnight". */
export const hoursOfToday = (hours: readonly DayHours[] | undefined, today: number): string | undefined =>
  // Both `hours` and `today` count from Sunday, the texts of the week begin with Monday.
  hours && hours.length > 0 ? hoursArrayIntoText(hours)?.[(today + 6) % 7]?.[1] : undefined;
