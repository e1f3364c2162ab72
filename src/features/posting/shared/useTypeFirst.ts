import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { withoutAsking } from '@/navigation/useAskBeforeLeaving';
import { useAppSelector } from '@/state/hooks';

/** After a reload nobody knows any more what is reviewed: the step that asks for it takes the place of this one. */
export function useTypeFirst(): void {
  const navigation = useAppNavigation();
  const type = useAppSelector(({ reviews }) => reviews.post.type);

  const check = useEffectEvent(() => {
    if (!type) withoutAsking(() => navigation.dispatch(StackActions.replace('Step0TypeOrOnboarding')));
  });
  useEffect(() => check(), []);
}
