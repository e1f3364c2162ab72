/*
 * Keeps the typed text in local state and passes it on once it has stood unchanged for 200 ms.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { SearchField } from '../shared/SearchField';

interface Props {
  label: string;
  /** Called with the typed text when typing pauses. */
  refine: (query: string) => void;
}

const PAUSE = 200;

export function AlgoliaBrandAndRestaurantSearchBox({ label, refine }: Props) {
  const [text, setText] = useState('');
  // The effect event calls the latest refine without being a dependency, so a parent that passes a
  // new function on each render doesn't restart the timer.
  const search = useEffectEvent(refine);
  // Each change cancels the timer before it: "oat" typed quickly gives one call. The effect also
  // runs on mount, so refine is called once before anything is typed.
  useEffect(() => {
    const timer = setTimeout(() => search(text), PAUSE);
    return () => clearTimeout(timer);
  }, [text]);

  return <SearchField label={label} onChangeText={setText} value={text} />;
}
