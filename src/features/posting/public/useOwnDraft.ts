import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { keyOf } from '@/services/post/draft';
import { standInForm } from '@/services/openForms';
import { useAppDispatch } from '@/state/hooks';
import type { AppThunk } from '@/state/types';

interface SharedDraft {
  _id?: string;
  draftId: number;
  /** The form that is in front. */
  form?: string;
  loading: boolean;
}

/**
 * The post of one form. The draft in the store belongs to the form in front; one that lies below, or is sliding away,
 * stays as it was. `begin` hands the draft to a form, with what that had before.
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

  // What is on its way needs its form no more.
  const key = own && !own.loading ? keyOf(draftName, own) : undefined;
  useEffect(() => (key === undefined ? undefined : standInForm(key)), [key]);

  const take = useEffectEvent(() => {
    // What was on its way when another post took the place is out by now, or is offered by itself.
    if (own?.loading && draft.form !== form) leaveScreen(navigation);
    else dispatch(begin(form, own));
  });
  useEffect(() => {
    if (isFocused) take();
  }, [isFocused]);
  return own;
}
