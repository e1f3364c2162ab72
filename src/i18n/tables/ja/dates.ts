/*
 * Names days, months and spans of time in Japanese.
 */
import type { Copy } from '../../copy';

/**
 * Both lists are read by position. monthNames fits getMonth(), where 0 is January, but
 * weekdayNames starts on Monday while getDay() gives 0 for Sunday. (day + 6) % 7 converts between
 * them: Sunday 0 becomes 6, 日曜日.
 */
export const calendar: Copy['calendar'] = {
  today: '今日',
  yesterday: '昨日',
  monthNames: ['1月', '2月', '3月', '4月', '5月', '6月', '7月', '8月', '9月', '10月', '11月', '12月'],
  weekdayNames: ['月曜日', '火曜日', '水曜日', '木曜日', '金曜日', '土曜日', '日曜日'],
};

/**
 * These are counters placed after a number, with one form for singular and plural. か月 counts
 * months, so 3 gives 3か月, whereas 3月 would mean March.
 */
export const date: Copy['date'] = {
  minute: '分',
  hour: '時間',
  day: '日',
  week: '週間',
  month: 'か月',
  year: '年',
};
