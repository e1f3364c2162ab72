/*
 * Checks when `Button` lets a press through and how it looks meanwhile, and which text settings
 * `CustomText` keeps to itself. The button tests press the label and count the calls of a mock;
 * the label's colour shows whether the button counts as loading.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { Button } from './Button';
import { CustomText } from './CustomText';

test('a loading button ignores presses without looking disabled', () => {
  const save = jest.fn();
  const button = (loading: boolean) => <Button loading={loading} onPress={save} text="Save" />;
  render(button(true));
  fireEvent.press(screen.getByText('Save'));
  expect(save).not.toHaveBeenCalled();
  expect(screen.getByText('Save')).toHaveStyle({ color: COLORS.tangerine.p50 });
  // Loading swaps the press handler instead of setting `disabled`, so the button stays enabled for
  // screen readers.
  expect(screen.getByRole('button')).toBeEnabled();

  screen.rerender(button(false));
  fireEvent.press(screen.getByText('Save'));
  expect(save).toHaveBeenCalledTimes(1);
});

test('a button ignores presses while its action is running, and works again after a failure', async () => {
  let fail = (_: Error) => {};
  // The executor hands its `reject` to `fail`, so the test decides when the action ends. The
  // `catch` turns the failure into a normal settling, so no rejection reaches the button.
  const save = jest.fn(() => new Promise((_, reject) => (fail = reject)).catch(() => {}));
  render(<Button onPress={save} text="Save" />);
  const press = () => fireEvent.press(screen.getByText('Save'));
  press();
  press();
  expect(save).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Save')).toHaveStyle({ color: COLORS.tangerine.p50 });

  // Awaiting inside `act` lets the promise callbacks and the state change they cause finish before
  // the colour is checked.
  await act(async () => fail(new Error('No line')));
  expect(screen.getByText('Save')).toHaveStyle({ color: COLORS.white });
  press();
  expect(save).toHaveBeenCalledTimes(2);
});

test('a disabled button ignores presses', () => {
  const save = jest.fn();
  render(<Button onPress={save} text="Save" type="disabled" />);
  fireEvent.press(screen.getByText('Save'));
  expect(save).not.toHaveBeenCalled();
  expect(screen.getByRole('button')).toBeDisabled();
});

test('text keeps its size whatever a caller or the phone asks for', () => {
  render(
    <CustomText allowFontScaling maxFontSizeMultiplier={3} style={[{ fontSize: 20 }, null]}>
      Hello
    </CustomText>,
  );
  // The caller asked for other values, but `CustomText` sets its own after spreading the props.
  expect(screen.getByText('Hello')).toHaveProp('allowFontScaling', false);
  expect(screen.getByText('Hello')).toHaveProp('maxFontSizeMultiplier', 1);
  expect(screen.getByText('Hello')).toHaveStyle({ fontSize: 20, fontFamily: 'Montserrat-Regular' });
});

test('text in a script that the font lacks keeps its weight', () => {
  render(<CustomText style={{ fontFamily: FONTS.Montserrat[600] }}>写真</CustomText>);
  expect(screen.getByText('写真')).toHaveStyle({ fontWeight: '600' });
});
