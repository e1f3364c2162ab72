import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { appState } from '@/platform/appState';

import { compareDays, type Day, dayOf } from './days';

/** A timer may go off a little early. */
const MARGIN = 500;

const untilMidnight = (): number => {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1).getTime() - now.getTime() + MARGIN;
};

/** The present day, also after midnight, and when the phone has come to another time zone. */
export function useToday(): Day {
  const isFocused = useIsFocused();
  const [today, setToday] = useState(() => dayOf(new Date()));

  useEffect(() => {
    const look = () => {
      clearTimeout(timer);
      timer = setTimeout(look, untilMidnight());
      const now = dayOf(new Date());
      setToday((known) => (compareDays(known, now) === 0 ? known : now));
    };
    let timer = setTimeout(look);
    const stop = appState.onChange(look);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isFocused]);
  return today;
}
