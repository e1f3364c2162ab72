import { askToDropChanges } from '@/components/forms/askToDropChanges';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/**
 * Asks before typed things are dropped. What it gives back also serves `useAskBeforeLeaving`, which brings
 * its own way out.
 */
export function useBackConfirmationHandle({ callback }: { callback?: () => void } = {}) {
  const navigation = useAppNavigation();
  return (leave = callback ?? (() => leaveScreen(navigation))) => askToDropChanges(leave);
}
