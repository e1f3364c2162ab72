/*
 * Lists Italian day, month and time-unit names for showing dates.
 */
import type { Copy } from '../../copy';

/**
 * Both arrays are read by position. monthNames starts with January at 0, like Date.getMonth().
 * weekdayNames starts with Monday at 0, while Date.getDay() counts from Sunday, so such a value
 * must be shifted first: (day + 6) % 7 turns Sunday, 0, into 6, "domenica".
 */
export const calendar: Copy['calendar'] = {
  today: 'oggi',
  yesterday: 'ieri',
  monthNames: [
    'gennaio',
    'febbraio',
    'marzo',
    'aprile',
    'maggio',
    'giugno',
    'luglio',
    'agosto',
    'settembre',
    'ottobre',
    'novembre',
    'dicembre',
  ],
  weekdayNames: ['lunedì', 'martedì', 'mercoledì', 'giovedì', 'venerdì', 'sabato', 'domenica'],
};

/**
 * Minutes and months differ only by "min" and "m", so shortening the first would make "5 m"
 * ambiguous.
 */
export const date: Copy['date'] = {
  minute: 'min',
  hour: 'h',
  day: 'g',
  week: 'sett.',
  month: 'm',
  year: 'a',
};
