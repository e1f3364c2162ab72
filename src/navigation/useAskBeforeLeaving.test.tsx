/*
 * Opens a form with unsaved changes above the home screen and tries the ways to leave it. Every
 * question that the hook asks ends up in a list, as the function that confirms it. The tests then
 * compare the names of the open routes, joined to a string, with the number of questions so far.
 * The clock is fake, because presses in quick succession count as one: a test that expects another
 * question moves the time on first.
 */
import { CommonActions, StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { useState } from 'react';

import { makeStore } from '@/state/store';
import { renderOverHome } from '@test/renderOverHome';

import { type Container, type Destination, NavigationService } from './NavigationService';
import { useAskBeforeLeaving } from './useAskBeforeLeaving';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function openForm() {
  // Calling an entry means "leave"; ignoring it means that the member stays.
  const questions: (() => void)[] = [];
  // Each render of `Form` replaces this, which gives the test access to the form's state from
  // outside.
  let save = () => {};
  function Form() {
    const [hasChanges, setHasChanges] = useState(true);
    save = () => setHasChanges(false);
    useAskBeforeLeaving(hasChanges, (leave) => questions.push(leave));
    return null;
  }
  const navigation = renderOverHome({ name: 'Form', screens: { Form }, others: ['Lists'], store: makeStore() });
  const open = () =>
    navigation
      .getRootState()
      ?.routes.map(({ name }) => name)
      .join(' ');
  // `save` is looked up at the time of the call; passing the variable itself would hand out the
  // empty function if the form had not rendered yet.
  return { questions, navigation, open, save: () => act(() => save()) };
}

const back = () => act(NavigationService.back);
const wait = () => act(() => jest.advanceTimersByTime(1000));

test('a form with changes asks only once when "back" is pressed twice, and closes only after a confirmation', () => {
  const { questions, open } = openForm();
  back();
  back();
  expect([open(), questions.length]).toEqual(['Home Form', 1]);
  wait();
  // A clock that was set back must not block the next question.
  jest.setSystemTime(0);
  back();
  expect(questions).toHaveLength(2);
  act(() => questions[1]!());
  expect(open()).toBe('Home');
});

test('a confirmation after the form has closed does not close the next screen', () => {
  const { questions, navigation, open } = openForm();
  back();
  // Closes the form by code while its question is still open. The late confirmation then finds no
  // form to close, and must leave `Lists` alone.
  act(() => NavigationService.close('Form' as never));
  act(() => navigation.navigate('Lists'));
  act(() => questions[0]!());
  expect(open()).toBe('Home Lists');
});

test('a form also asks at the browser’s back button and at links, but not at a log-out', () => {
  const { questions, navigation, open } = openForm();
  // Replaces the whole state, as the browser's back button does. This and the navigation to Home
  // below would both drop the form, so each asks once, which makes two.
  act(() => navigation.resetRoot({ routes: [{ name: 'Home' }] }));
  wait();
  act(() => navigation.dispatch(CommonActions.navigate({ name: 'Home', pop: true } as never)));
  expect([open(), questions.length]).toEqual(['Home Form', 2]);
  // The log-out resets everything although the form still has changes: the count stays at 2.
  act(NavigationService.resetToFeed);
  expect([open(), questions.length]).toEqual(['Main', 2]);
});

test('a form below another screen asks only if it would close as well, and comes to the front first', () => {
  const { questions, navigation, open } = openForm();
  act(() => navigation.navigate('Lists'));
  back();
  expect([open(), questions.length]).toEqual(['Home Form', 0]);
  act(() => navigation.navigate('Lists'));
  // From "Home Form Lists", going back closed `Lists` alone and asked nothing. This action would
  // close the form too: `Lists` goes, the form stays and asks, and the confirmation completes the
  // way to Home.
  act(() => navigation.dispatch(StackActions.popToTop()));
  expect([open(), questions.length]).toEqual(['Home Form', 1]);
  act(() => questions[0]!());
  expect(open()).toBe('Home');
});

test('if a form holds back the first of two screens, the second opens only when the form has been left', async () => {
  const { questions, navigation, open } = openForm();
  // As in the app, returning to an open screen closes what lies above it.
  const dispatch = ({ type, payload }: { type: string; payload?: object }) =>
    navigation.dispatch({ type, payload: { ...payload, pop: true } });
  NavigationService.setTopLevelNavigator({ ...navigation, dispatch } as Container);
  const to = (name: string) => ({ name }) as Destination<'Main'>;
  // Returning to Home would close the form, so the call reports "held" and `Lists` has to wait as
  // well.
  act(() => expect(NavigationService.navigate(to('Home'), to('Lists'))).toBe('held'));
  wait();
  expect(open()).toBe('Home Form');
  // The asynchronous `act` lets promises settle, so that the second screen can open after the form
  // has closed.
  await act(async () => questions[0]!());
  expect(open()).toBe('Home Lists');
});

test('a saved form closes without a question', () => {
  const { questions, open, save } = openForm();
  save();
  back();
  expect([open(), questions.length]).toEqual(['Home', 0]);
});
