import { CommonActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { useState } from 'react';

import { makeStore } from '@/state/store';
import { renderOverHome } from '@test/renderOverHome';

import { NavigationService } from './NavigationService';
import { useAskBeforeLeaving } from './useAskBeforeLeaving';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function openForm() {
  const questions: (() => void)[] = [];
  let save = () => {};
  function Form() {
    const [hasChanges, setHasChanges] = useState(true);
    save = () => setHasChanges(false);
    useAskBeforeLeaving(hasChanges, (leave) => questions.push(leave));
    return null;
  }
  const navigation = renderOverHome({ name: 'Form', screens: { Form }, others: ['Lists', 'Main'], store: makeStore() });
  const open = () =>
    navigation
      .getRootState()
      ?.routes.map(({ name }) => name)
      .join(' ');
  return { questions, navigation, open, save: () => act(() => save()) };
}

const back = () => act(NavigationService.back);
const wait = () => act(() => jest.advanceTimersByTime(1000));

test('a form with changes asks once, stays, and is left when the person means it', () => {
  const { questions, open } = openForm();
  back();
  back();
  expect([open(), questions.length]).toEqual(['Home Form', 1]);
  wait();
  back();
  expect(questions).toHaveLength(2);
  act(() => questions[1]!());
  expect(open()).toBe('Home');
});

test('an answer that comes after the form has closed leaves the next screen open', () => {
  const { questions, navigation, open } = openForm();
  back();
  act(() => NavigationService.close('Form' as never));
  act(() => navigation.navigate('Lists'));
  act(() => questions[0]!());
  expect(open()).toBe('Home Lists');
});

test('the browser’s arrow and links are held as well; a log-out is not', () => {
  const { questions, navigation, open } = openForm();
  act(() => navigation.resetRoot({ routes: [{ name: 'Home' }] }));
  wait();
  act(() => navigation.dispatch(CommonActions.navigate({ name: 'Home', pop: true } as never)));
  expect([open(), questions.length]).toEqual(['Home Form', 2]);
  act(NavigationService.resetToFeed);
  expect([open(), questions.length]).toEqual(['Main', 2]);
});

test('nothing is asked about what is saved, nor while another screen is in front', () => {
  const { questions, navigation, open, save } = openForm();
  act(() => navigation.navigate('Lists'));
  back();
  expect([open(), questions.length]).toEqual(['Home Form', 0]);
  act(() => navigation.navigate('Lists'));
  act(() => navigation.resetRoot({ routes: [{ name: 'Home' }, { name: 'Form' }] }));
  expect([open(), questions.length]).toEqual(['Home Form', 0]);
  save();
  back();
  expect([open(), questions.length]).toEqual(['Home', 0]);
});
