import { COPY, loadTexts } from '@/i18n/copy';
import { selectSignupError } from '@/i18n/selectSignupError';

import { UPDATE_DEVICE_LANGUAGE } from '../app/actionTypes';
import { RESET_AUTH, UPDATE_LOG_IN_ERRORS } from '../auth/actionTypes';
import { makeStore } from '../store';
import { selectSignupMethod, selectSignupState } from './selectors';
import { setSignupError, setSignupState } from './signupSlice';

function start() {
  const { dispatch, getState } = makeStore();
  const shown = () => [selectSignupState, selectSignupMethod, selectSignupError].map((select) => select(getState()));
  return { dispatch, shown };
}

test('the sign-up keeps its method, and its error until something loads again', () => {
  const { dispatch, shown } = start();
  expect(shown()).toEqual(['initial', 'email', null]);
  dispatch(setSignupState({ state: 'loading', method: 'apple' }));
  dispatch(setSignupError('Apple does not answer'));
  dispatch(setSignupState({ state: 'error' }));
  expect(shown()).toEqual(['error', 'apple', 'Apple does not answer']);
  dispatch({ type: RESET_AUTH });
  expect(shown()).toEqual(['done', 'apple', 'Apple does not answer']);
  dispatch(setSignupState({ state: 'loading' }));
  expect(shown()).toEqual(['loading', 'apple', null]);
});

test('the error of a refused log-in is in the language of the app', async () => {
  await loadTexts('it');
  const { dispatch, shown } = start();
  dispatch({ type: UPDATE_LOG_IN_ERRORS, value: { submit: 'incorrectEmailDetails' } });
  expect(shown()).toEqual(['error', 'email', COPY.en.logIn.errors.incorrectEmailDetails]);
  dispatch({ type: UPDATE_DEVICE_LANGUAGE, languageCode: 'it' });
  expect(shown()[2]).toBe(COPY.it.logIn.errors.incorrectEmailDetails);
});
