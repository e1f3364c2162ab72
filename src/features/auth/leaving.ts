import { useEffect, useRef } from 'react';

import { logout } from '@/api/session/firebaseToken';
import { storedLogIn } from '@/app/storedLogIn';
import { useAppDispatch } from '@/state/hooks';
import { selectSignupState } from '@/state/signup/selectors';
import { setSignupState } from '@/state/signup/signupSlice';
import type { AppThunk } from '@/state/types';

let undecided = 0;

/** Hands over to a log-in or sign-up, which alone decides who stays signed in until it is answered. */
export async function untilDecided(work: Promise<unknown>): Promise<void> {
  undecided += 1;
  try {
    await work;
  } finally {
    undecided -= 1;
  }
}

/**
 * Ends the way in without an account. Whoever stayed signed in at the sign-in service would go on
 * with the token of somebody whom the product does not know.
 */
export const giveUp = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (undecided > 0 || (await storedLogIn())) return;
  if (selectSignupState(getState()) === 'loading') dispatch(setSignupState({ state: 'initial' }));
  await logout().catch(() => {});
};

/**
 * For each screen on the way in: gives up when the visitor leaves it, by whatever road. The answer
 * tells a step that was still waiting that nobody is there any more.
 */
export function useLeaving(): () => boolean {
  const dispatch = useAppDispatch();
  const hasLeft = useRef(false);

  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
      void dispatch(giveUp());
    };
  }, [dispatch]);

  return () => hasLeft.current;
}
