import type { ComponentProps } from 'react';

import { serverTime } from '@/api/serverTime';
import { formatDate } from '@/app/utils/format';

import { CustomText } from './CustomText';
import { useEveryMinute } from './useEveryMinute';

interface Props {
  date: string;
  style?: ComponentProps<typeof CustomText>['style'];
}

/** How long ago something was, kept up to date while it is on the screen. */
export function TimeAgo({ date, style }: Props) {
  const text = useEveryMinute(() => formatDate(date, serverTime()));
  return <CustomText style={style}>{text}</CustomText>;
}
