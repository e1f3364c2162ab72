/*
 * Names months, weekdays and units of time in French, in lower case as French writes them inside a
 * sentence.
 */
import type { Copy } from '../../copy';

/**
 * Order carries meaning here: index 0 is janvier but also lundi. JavaScript's getMonth fits
 * directly, while getDay counts from Sunday, so (day + 6) % 7 is needed: Sunday 0 becomes 6,
 * dimanche.
 */
export const calendar: Copy['calendar'] = {
  today: 'aujourd’hui',
  yesterday: 'hier',
  monthNames: [
    'janvier',
    'février',
    'mars',
    'avril',
    'mai',
    'juin',
    'juillet',
    'août',
    'septembre',
    'octobre',
    'novembre',
    'décembre',
  ],
  weekdayNames: ['lundi', 'mardi', 'mercredi', 'jeudi', 'vendredi', 'samedi', 'dimanche'],
};

export const date: Copy['date'] = {
  minute: 'min',
  hour: 'h',
  day: 'j',
  week: 'sem.',
  month: 'mois',
  year: 'an',
};
