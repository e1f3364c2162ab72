/*
 * Imitates how Android treats dialogs and checks that no question gets lost. The mocked
 * `Alert.alert` keeps one open dialog, dismisses the former one, and ignores calls in the
 * background.
 */
import { Alert, Platform } from 'react-native';

import { setAppState } from './appState.web';
import { dialogs } from './dialogs.ts';

type Dialog = Parameters<typeof Alert.alert>;

let isInFront = true;
let open: Dialog | undefined;

function setInFront(next: boolean) {
  // Changes before the app state, whose listeners may show a waiting question that the mock would
  // otherwise drop.
  isInFront = next;
  setAppState(next ? 'active' : 'background');
}

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(Alert, 'alert').mockImplementation((...dialog) => {
    if (!isInFront) return;
    const former = open;
    open = dialog;
    former?.[3]?.onDismiss?.();
  });
});

afterEach(() => jest.restoreAllMocks());

test('a question is shown again when Android dropped it for another dialog or while the app was in the background', () => {
  const answered: (string | undefined)[] = [];
  const ask = (title: string) => dialogs.alert(title, '', [{ text: 'Yes', onPress: () => answered.push(title) }]);
  const pressAll = () => {
    while (open) {
      const [, , [button] = []] = open;
      // Cleared before the press, which may itself open the next dialog.
      open = undefined;
      button?.onPress?.();
    }
    return answered.splice(0);
  };

  for (const title of ['first', 'second']) ask(title);
  dialogs.alert('no question');
  // The dialogs pushed aside return last in, first out: "OK" brings back 'second', whose answer
  // brings back 'first'.
  expect(pressAll()).toEqual(['second', 'first']);

  setInFront(false);
  ask('late');
  setInFront(true);
  expect(pressAll()).toEqual(['late']);
});
