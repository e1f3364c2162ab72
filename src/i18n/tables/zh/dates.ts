/*
 * Supplies the Chinese calendar names and time units.
 */
import type { Copy } from '../../copy';

/**
 * Both lists are read by position. monthNames fits Date.getMonth(), where 0 is January, but
 * weekdayNames starts on Monday while Date.getDay() starts on Sunday. Shifting by (day + 6) % 7
 * lines them up: Sunday, 0, becomes 6, which is 星期日.
 */
export const calendar: Copy['calendar'] = {
  today: '今天',
  yesterday: '昨天',
  monthNames: [
    '一月',
    '二月',
    '三月',
    '四月',
    '五月',
    '六月',
    '七月',
    '八月',
    '九月',
    '十月',
    '十一月',
    '十二月',
  ],
  weekdayNames: ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日'],
};

/**
 * The units follow a number, which is why month is 个月: 3 个月 means three months, whereas 3 月 would
 * read as March.
 */
export const date: Copy['date'] = {
  minute: '分钟',
  hour: '小时',
  day: '天',
  week: '周',
  month: '个月',
  year: '年',
};
