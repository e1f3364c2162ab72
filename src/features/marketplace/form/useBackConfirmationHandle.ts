import { askToDropChanges } from '@/components/forms/askToDropChanges';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/**
 * Returns a function that asks before changes are discarded. `useAskBeforeLeaving` can call it with its own way to
 * leave.
 */
export function useBackConfirmationHandle({ callback }: { callback?: () => void } = {}) {
  const navigation = useAppNavigation();
  return (leave = callback ?? (() => leaveScreen(navigation))) => askToDropChanges(leave);
}
