/*
 * Provides the Spanish month and weekday names, relative days and short time units.
 */
import type { Copy } from '../../copy';

/**
 * Position carries meaning in both arrays: months run from enero at index 0, weekdays from lunes
 * at 0 to domingo at 6.
 */
export const calendar: Copy['calendar'] = {
  today: 'hoy',
  yesterday: 'ayer',
  monthNames: [
    'enero',
    'febrero',
    'marzo',
    'abril',
    'mayo',
    'junio',
    'julio',
    'agosto',
    'septiembre',
    'octubre',
    'noviembre',
    'diciembre',
  ],
  weekdayNames: ['lunes', 'martes', 'miércoles', 'jueves', 'viernes', 'sábado', 'domingo'],
};

export const date: Copy['date'] = {
  minute: 'min',
  hour: 'h',
  day: 'd',
  week: 'sem',
  month: 'mes',
  year: 'a',
};
