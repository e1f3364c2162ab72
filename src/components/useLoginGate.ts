import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

import { askToSignUp } from './askToSignUp';

/** Wraps an action that only members may carry out: visitors are asked to sign up instead. */
export function useLoginGate<Args extends unknown[]>(
  screen: string,
  engagement_action: string,
  action: (...args: Args) => unknown,
): [ensureUserIsLoggedIn: (...args: Args) => Promise<void>] {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector((state) => Boolean(selectViewerId(state)));

  const ensureUserIsLoggedIn = async (...args: Args) => {
    if (isLoggedIn) await action(...args);
    else dispatch(askToSignUp({ screen, engagement_action }));
  };
  return [ensureUserIsLoggedIn];
}
