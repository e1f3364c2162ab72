/** A month of the calendar, without a time zone. */
export interface Month {
  year: number;
  /** From 1 to 12. */
  month: number;
}

export interface Day extends Month {
  day: number;
}

export const dayOf = (date: Date): Day => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** The beginning of the day in the phone's present time zone. */
export const startOf = ({ year, month, day }: Day): Date => new Date(year, month - 1, day);

export const dayBefore = ({ year, month, day }: Day): Day => dayOf(new Date(year, month - 1, day - 1));

/** Counts months from the year 0, so that they can be compared and added. */
const monthNumber = ({ year, month }: Month): number => year * 12 + month - 1;

const monthFromNumber = (number: number): Month => ({ year: Math.floor(number / 12), month: (number % 12) + 1 });

/** The month that comes `steps` months later, or earlier if `steps` is negative. */
export const monthAfter = (month: Month, steps: number): Month => monthFromNumber(monthNumber(month) + steps);

/** Negative if the first day is earlier, 0 if both are the same. */
export const compareDays = (one: Day, other: Day): number => compareMonths(one, other) || one.day - other.day;

export const compareMonths = (one: Month, other: Month): number => monthNumber(one) - monthNumber(other);

/** 0 for Monday, 6 for Sunday. */
export const weekdayOf = (day: Day): number => (startOf(day).getDay() + 6) % 7;
