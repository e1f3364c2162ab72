import dayjs from 'dayjs';

import { setDateLocale } from './dateLocale';

afterEach(() => setDateLocale('en'));

// For an unknown language, the date library silently keeps the old one.
test.each([
  ['en', 'March'],
  ['es', 'marzo'],
  ['fr', 'mars'],
  ['it', 'marzo'],
  ['ja', '3月'],
  ['pt', 'março'],
  ['zh', '三月'],
] as const)('in dates in "%s", March is called "%s"', (code, month) => {
  setDateLocale(code);
  expect(dayjs('2024-03-04').format('MMMM')).toBe(month);
});
