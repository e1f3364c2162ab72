import { useEffect } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { useRequireReviewType } from './useRequireReviewType';

const { backReviewStep, reachReviewStep } = EVENT_NAMES.post;

/** Prepares the screen for a step of a new review: reports it to analytics, and makes the handler that goes back. */
export function useReviewStep(step: 'source' | 'item', { stepBefore }: { stepBefore: string }): { goBack: () => true } {
  const navigation = useAppNavigation();
  useEffect(() => void sendEvent({ event: reachReviewStep, data: { step } }), [step]);

  const goBack = () => {
    leaveScreen(navigation);
    void sendEvent({ event: backReviewStep, data: { source_step: step, destination_step: stepBefore } });
    return true as const;
  };
  useRequireReviewType();
  useAndroidBackButton(goBack);
  return { goBack };
}
