import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { appState } from '@/platform/appState';

import { compareDays, type Day, dayOf } from './days';

/** A timer may go off a little early. */
const MARGIN_MS = 500;

const untilMidnight = (): number => {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1).getTime() - now.getTime() + MARGIN_MS;
};

/** Today's date, which changes at midnight and with the phone's time zone. */
export function useToday(): Day {
  const isFocused = useIsFocused();
  const [today, setToday] = useState(() => dayOf(new Date()));

  // Depends on `isFocused`, so that the date is also updated when the screen comes to the front.
  useEffect(() => {
    const update = () => {
      clearTimeout(timer);
      timer = setTimeout(update, untilMidnight());
      const now = dayOf(new Date());
      setToday((known) => (compareDays(known, now) === 0 ? known : now));
    };
    let timer = setTimeout(update);
    const stop = appState.onChange(update);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isFocused]);
  return today;
}
