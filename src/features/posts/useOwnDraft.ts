import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';

/**
 * The post of one form. The draft in the store belongs to the form in front; one that lies below, or is sliding away,
 * stays as it was.
 */
export function useOwnDraft(): GeneralPostDraft | undefined {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const { key: form } = useRoute();
  const draft = useAppSelector(({ reviews }) => reviews.generalPost);
  const [own, setOwn] = useState<GeneralPostDraft>();
  if (draft.form === form && draft !== own) setOwn(draft);

  const take = useEffectEvent(() => {
    // What was on its way when another post took the place is out by now, or is offered by itself.
    if (own?.loading && draft.form !== form) leaveScreen(navigation);
    else dispatch(services.generalPost.begin(form, own));
  });
  useEffect(() => {
    if (isFocused) take();
  }, [isFocused]);
  return own;
}
