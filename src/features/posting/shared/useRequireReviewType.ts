import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { withoutAsking } from '@/navigation/useAskBeforeLeaving';
import { useAppSelector } from '@/state/hooks';

/** After a reload, the type of the review is unknown. If so, the step that asks for the type replaces this screen. */
export function useRequireReviewType(): void {
  const navigation = useAppNavigation();
  const type = useAppSelector(({ reviews }) => reviews.post.type);

  const check = useEffectEvent(() => {
    if (!type) withoutAsking(() => navigation.dispatch(StackActions.replace('Step0TypeOrOnboarding')));
  });
  useEffect(() => check(), []);
}
