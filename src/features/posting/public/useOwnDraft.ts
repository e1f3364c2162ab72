import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { keyOf } from '@/services/post/draft';
import { markOpenInForm } from '@/services/openForms';
import { useAppDispatch } from '@/state/hooks';
import type { AppThunk } from '@/state/types';

interface SharedDraft {
  _id?: string;
  draftId: number;
  /** The route key of the form in front. */
  form?: string;
  loading: boolean;
}

/**
 * The draft of one form. The store has a single draft, which belongs to the form in front. Forms that lie below, or are
 * sliding away, keep what they had. `begin` gives the draft in the store to a form, and fills it with that.
 */
export function useOwnDraft<Draft extends SharedDraft>(
  draftName: 'general' | 'sales',
  draft: Draft,
  begin: (form: string, own?: Draft) => AppThunk,
): Draft | undefined {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { key: form } = useRoute();
  const [own, setOwn] = useState<Draft>();
  if (draft.form === form && draft !== own) setOwn(draft);

  // A post that is being sent does not need its form any more.
  const key = own && !own.loading ? keyOf(draftName, own) : undefined;
  useEffect(() => (key === undefined ? undefined : markOpenInForm(key)), [key]);

  const take = useEffectEvent(() => {
    // This form's post was being sent when another one took the draft: it is posted by now, or will be offered again.
    if (own?.loading && draft.form !== form) leaveScreen(navigation);
    else dispatch(begin(form, own));
  });
  useEffect(() => {
    if (isFocused) take();
  }, [isFocused]);
  return own;
}
