import { type Month, weekdayOf } from './days';

/** A day of the month, or '' in the first and last week, where a cell belongs to another month. */
type Cell = number | '';

/** The weeks of a month, each from Monday to Sunday. */
export function getMonthCalendar({ year, month }: Month): Cell[][] {
  // Day 0 of the next month is the last day of this one.
  const dayCount = new Date(year, month, 0).getDate();
  const emptyCells = weekdayOf({ year, month, day: 1 });
  const weeks = Math.ceil((emptyCells + dayCount) / 7);
  const cellAt = (week: number, weekday: number): Cell => {
    const day = week * 7 + weekday + 1 - emptyCells;
    return day >= 1 && day <= dayCount ? day : '';
  };
  return Array.from({ length: weeks }, (_, week) => Array.from({ length: 7 }, (__, weekday) => cellAt(week, weekday)));
}
