import { useSyncExternalStore, type ComponentProps } from 'react';

import { formatDate } from '@/app/utils/format';

import { CustomText } from './CustomText';

const MINUTE = 60_000;

/** One clock for all that stand on the screen. */
const readers = new Set<() => void>();
let clock: ReturnType<typeof setInterval>;

function subscribe(reader: () => void) {
  if (readers.size === 0) clock = setInterval(() => readers.forEach((read) => read()), MINUTE);
  readers.add(reader);
  return () => {
    readers.delete(reader);
    if (readers.size === 0) clearInterval(clock);
  };
}

interface Props {
  date: string;
  style?: ComponentProps<typeof CustomText>['style'];
}

/** How long ago something was, which stays true while it is on the screen. */
export function TimeAgo({ date, style }: Props) {
  const text = useSyncExternalStore(subscribe, () => formatDate(date));
  return <CustomText style={style}>{text}</CustomText>;
}
