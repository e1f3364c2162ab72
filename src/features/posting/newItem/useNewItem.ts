import { useEffect, useState } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';

/** The state of a form for a new brand, dish or product: its name and errors. */
export function useNewItem(firstName: string, viewEvent: string) {
  const navigation = useAppNavigation();
  const [name, setName] = useState(firstName);
  const [errors, setErrors] = useState<Record<string, string>>({});
  useEffect(() => void sendEvent({ event: viewEvent }), [viewEvent]);

  const forgetErrors = () => setErrors({});
  const handleName = (text: string) => {
    setName(text);
    forgetErrors();
  };
  /** Calls `goOn` if nothing is missing; otherwise shows the first error. */
  const submit = (missing: Record<string, string | false>, goOn: (name: string) => void) => {
    const first = Object.entries(missing).find((entry): entry is [string, string] => entry[1] !== false);
    setErrors(first ? Object.fromEntries([first]) : {});
    // The form stays open below the next screen, and must ignore a second press.
    if (!first && navigation.isFocused()) goOn(name.trim());
  };
  return { name, isNamed: name.trim() !== '', errors, handleName, forgetErrors, submit };
}

export type NewItem = ReturnType<typeof useNewItem>;
