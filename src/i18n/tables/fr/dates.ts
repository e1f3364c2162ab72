import type { Copy } from '../../copy';

export const calendar: Copy['calendar'] = {
  today: 'today',
  yesterday: 'yesterday',
  monthNames: [
    'January',
    'February',
    'March',
    'April',
    'May',
    'June',
    'July',
    'August',
    'September',
    'October',
    'November',
    'December',
  ],
  weekdayNames: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'],
};

export const date: Copy['date'] = {
  minute: 'min',
  hour: 'h',
  day: 'd',
  week: 'w',
  month: 'm',
  year: 'y',
};
