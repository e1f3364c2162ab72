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
 * The draft of one form. The store has a single draft for all forms of a kind, which belongs to the form in front. Forms
 * that lie below, or are sliding away, keep a copy of what they had. When a form comes to the front, `enter` gives it the
 * store's draft, and fills that draft with the form's copy.
 */
export function useFormDraft<Draft extends SharedDraft>(
  draftName: 'general' | 'sales',
  draft: Draft,
  enter: (formKey: string, formDraft?: Draft) => AppThunk,
): Draft | undefined {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { key: formKey } = useRoute();
  const [formDraft, setFormDraft] = useState<Draft>();
  if (draft.form === formKey && draft !== formDraft) setFormDraft(draft);

  // A post that is being sent does not need its form any more.
  const draftKey = formDraft && !formDraft.loading ? keyOf(draftName, formDraft) : undefined;
  useEffect(() => (draftKey === undefined ? undefined : markOpenInForm(draftKey)), [draftKey]);

  const enterForm = useEffectEvent(() => {
    // Another form took over the draft while this one's post was being sent. That post is published by now, or will be
    // offered again, so this form can close.
    if (formDraft?.loading && draft.form !== formKey) leaveScreen(navigation);
    else dispatch(enter(formKey, formDraft));
  });
  useEffect(() => {
    if (isFocused) enterForm();
  }, [isFocused]);
  return formDraft;
}
