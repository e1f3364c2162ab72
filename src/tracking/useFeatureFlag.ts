import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector } from '@/state/hooks';

import { fetchFlag } from './featureFlags';

/** A flag's value: the default at first, then the one that the service has for the current user. */
export function useFeatureFlag(key: string, defaultValue = false): [boolean] {
  const [value, setValue] = useState(defaultValue);
  // Grows with every change of the member, their language or their country, not only with a log-in.
  const reloginCount = useAppSelector((state) => state.app.featureFlag.reloginCount);
  const fetchValue = useEffectEvent(() => fetchFlag(key, defaultValue));

  useEffect(() => {
    let isCurrent = true;
    fetchValue().then(
      (answer) => isCurrent && setValue(answer),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [reloginCount]);

  return [value];
}
