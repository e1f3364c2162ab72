import { askToDropChanges } from '@/components/forms/askToDropChanges';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/**
 * Returns a function that asks whether to discard the changes. If the member agrees, it calls `callback`, or leaves the
 * screen. `useAskBeforeLeaving` passes it another `leave`, to be called instead.
 */
export function useBackConfirmationHandle({ callback }: { callback?: () => void } = {}) {
  const navigation = useAppNavigation();
  return (leave = callback ?? (() => leaveScreen(navigation))) => askToDropChanges(leave);
}
