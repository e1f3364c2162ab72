import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';

import { UPDATE_LOG_IN_LOADING, UPDATE_SIGN_UP_LOADING } from '@/state/auth/actionTypes';
import { useAppDispatch } from '@/state/hooks';
import { selectSignupState } from '@/state/signup/selectors';
import { setSignupState } from '@/state/signup/signupSlice';
import type { AppThunk } from '@/state/types';

const stopWaiting = (): AppThunk => (dispatch, getState) => {
  if (selectSignupState(getState()) === 'loading') dispatch(setSignupState({ state: 'initial' }));
  dispatch({ type: UPDATE_LOG_IN_LOADING, value: { submit: false } });
  dispatch({ type: UPDATE_SIGN_UP_LOADING, value: { submit: false } });
};

/**
 * For each log-in and sign-up form. Returns a function: call it when the form is sent, and pass its signal to every
 * request. The signal is aborted when the form is left: a late answer must neither log anybody in nor keep the next form
 * busy.
 */
export function useAttempt(): () => AbortSignal {
  const dispatch = useAppDispatch();
  const navigation = use(NavigationContext);
  const controller = useRef(new AbortController());

  useEffect(() => {
    if (controller.current.signal.aborted) controller.current = new AbortController();
    const stop = () => {
      controller.current.abort();
      dispatch(stopWaiting());
    };
    // This comes earlier than the unmount, which waits for the closing animation.
    const unsubscribe = navigation?.addListener('beforeRemove', stop);
    return () => {
      unsubscribe?.();
      stop();
    };
  }, [dispatch, navigation]);

  return () => controller.current.signal;
}
