import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { displayModalAction } from '@/state/ui/reducer';
import { renderWithStore } from '@test/renderApp';

import { BottomModal } from './BottomModal';
import { BottomSheet } from './BottomSheet';
import { CustomModal } from './CustomModal';
import { ModalActionButtonContainer } from './ModalActionButtonContainer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const openSheet = () => fireEvent.press(screen.getByTestId('user-bottom-sheet-icon'));

test('an action that is chosen in a sheet runs once, after the sheet has gone', () => {
  const report = jest.fn();
  renderWithStore(<BottomSheet buttonDataList={[{ copy: 'Report', onPress: report }]} />);
  openSheet();
  wait(500);
  fireEvent.press(screen.getByText('Report'));
  fireEvent.press(screen.getByText('Report'));
  wait(299);
  expect(report).not.toHaveBeenCalled();
  expect(screen.queryByText('Report')).toBeNull();
  wait(1);
  expect(report).toHaveBeenCalledTimes(1);
});

test.each(['close-button', 'beside-sheet'])('a press on "%s" closes a sheet without running an action', (closer) => {
  const report = jest.fn();
  renderWithStore(<BottomSheet buttonDataList={[{ copy: 'Report', onPress: report }]} />);
  openSheet();
  wait(500);
  fireEvent.press(screen.queryByLabelText(closer) ?? screen.getByTestId(closer, { includeHiddenElements: true }));
  wait(1000);
  expect(screen.queryByText('Report')).toBeNull();
  expect(report).not.toHaveBeenCalled();
});

test.each([
  [0, false, 32],
  [0, true, 96],
  [3, true, 288],
])(
  'a sheet with %i actions (with a close row: %s) is %i high above the phone’s own bar',
  (count, appendCloseButton, height) => {
    const buttonDataList = Array.from({ length: count }, (_, index) => ({
      copy: `Action ${index}`,
      onPress: jest.fn(),
    }));
    renderWithStore(<BottomSheet appendCloseButton={appendCloseButton} buttonDataList={buttonDataList} />);
    openSheet();
    wait(500);
    expect(StyleSheet.flatten(screen.getByTestId('sheet').props.style)).toMatchObject({
      height: height + 34,
      paddingBottom: 34,
    });
  },
);

test('only a sheet for sharing reports to analytics that it opens', () => {
  const sendEventFunction = jest.fn();
  const { rerender } = renderWithStore(<BottomSheet sendEventFunction={sendEventFunction} />);
  openSheet();
  expect(sendEventFunction).not.toHaveBeenCalled();
  rerender(<BottomSheet iconName="share" sendEventFunction={sendEventFunction} />);
  openSheet();
  expect(sendEventFunction).toHaveBeenCalledTimes(1);
});

test('a bottom modal is closed by "Cancel" and by a press beside it, but not by choosing an option', () => {
  const closeModal = jest.fn();
  const add = jest.fn();
  renderWithStore(
    <BottomModal
      closeModal={closeModal}
      language="en"
      options={[{ label: 'Add', onPressAction: add }]}
      showCancel
      visible
    />,
  );
  fireEvent.press(screen.getByText('Add'));
  expect(add).toHaveBeenCalledTimes(1);
  expect(closeModal).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Cancel'));
  fireEvent.press(screen.getByTestId('beside-modal', { includeHiddenElements: true }));
  expect(closeModal).toHaveBeenCalledTimes(2);
});

test('a modal message appears when the store says so, and a press closes it', () => {
  const { store } = renderWithStore(<CustomModal body="The card was refused" title="Oh no" />);
  expect(screen.queryByText('Oh no')).toBeNull();
  act(() => void store.dispatch(displayModalAction({ show: true })));
  expect(screen.getByText('The card was refused')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  expect(store.getState().ui.displayModal.show).toBe(false);
  expect(screen.queryByText('Oh no')).toBeNull();
});

test.each<[string, Partial<Parameters<typeof ModalActionButtonContainer>[0]>, string[]]>([
  ['inactive', { active: false }, ['send']],
  ['done', { done: true }, ['close']],
  ['loading', { done: true, isLoading: true }, []],
])('in a form that is %s (%j), the button triggers %j', (_, props, expected) => {
  const pressed: string[] = [];
  renderWithStore(
    <ModalActionButtonContainer
      active
      label="Send"
      onDonePress={() => pressed.push('close')}
      onPress={() => pressed.push('send')}
      {...props}
    />,
  );
  for (const button of screen.queryAllByRole('button')) fireEvent.press(button);
  expect(pressed).toEqual(expected);
});
