import { type Month, weekdayOf } from './days';

/** The number of a day, or nothing where the month has none. */
type Cell = number | '';

/** A month's weeks from Monday to Sunday. */
export function getMonthCalendar({ year, month }: Month): Cell[][] {
  const length = new Date(year, month, 0).getDate();
  const emptyCells = weekdayOf({ year, month, day: 1 });
  const weeks = Math.ceil((emptyCells + length) / 7);
  const cellAt = (position: number): Cell =>
    position > emptyCells && position <= emptyCells + length ? position - emptyCells : '';
  return Array.from({ length: weeks }, (_, week) => Array.from({ length: 7 }, (__, day) => cellAt(week * 7 + day + 1)));
}
