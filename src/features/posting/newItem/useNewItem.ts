import { useEffect, useState } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';

/** The state of a form for a new brand, dish or product: its name and errors. */
export function useNewItem(initialName: string, viewEvent: string) {
  const navigation = useAppNavigation();
  const [name, setName] = useState(initialName);
  const [errors, setErrors] = useState<Record<string, string>>({});
  useEffect(() => void sendEvent({ event: viewEvent }), [viewEvent]);

  const forgetErrors = () => setErrors({});
  const handleName = (text: string) => {
    setName(text);
    forgetErrors();
  };
  /** Shows the first of the error messages. If there is none, calls `onComplete` with the name. */
  const submit = (problems: Record<string, string | false>, onComplete: (name: string) => void) => {
    const firstError = Object.entries(problems).find((entry): entry is [string, string] => entry[1] !== false);
    setErrors(firstError ? Object.fromEntries([firstError]) : {});
    // The form stays open below the next screen, and must ignore a second press.
    if (!firstError && navigation.isFocused()) onComplete(name.trim());
  };
  return { name, isNamed: name.trim() !== '', errors, handleName, forgetErrors, submit };
}

export type NewItem = ReturnType<typeof useNewItem>;
