import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

import { askToSignUp } from './askToSignUp';

/** Wraps an action: members carry it out, visitors are asked to sign up instead. */
export function useLoginGate<Given extends unknown[]>(
  screen: string,
  engagement_action: string,
  action: (...given: Given) => unknown,
): [ensureUserIsLoggedIn: (...given: Given) => Promise<void>] {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector((state) => Boolean(selectViewerId(state)));

  const ensureUserIsLoggedIn = async (...given: Given) => {
    if (isLoggedIn) await action(...given);
    else dispatch(askToSignUp({ screen, engagement_action }));
  };
  return [ensureUserIsLoggedIn];
}
