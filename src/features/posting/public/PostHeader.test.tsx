/*
 * Renders the header alone, with its next button showing, and checks which label that button gets
 * and that both header buttons pass on their presses.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { PostHeader } from './PostHeader';

type Props = Partial<ComponentProps<typeof PostHeader>>;

const open = (props: Props) => render(<PostHeader handleBack={() => {}} showNextButton {...props} />);

// Each row drops the flag that won in the row above, so together they fix the precedence: skip,
// submit, update, and post when none is set.
test.each<[Props, string]>([
  [{ canSkip: true, isSubmit: true, isUpdate: true }, 'Skip'],
  [{ isSubmit: true, isUpdate: true }, 'Submit'],
  [{ isUpdate: true }, 'Update'],
  [{}, 'Post'],
])('the button in a form’s header with %j says "%s"', (props, label) => {
  open(props);
  expect(screen.getByTestId('NextButton')).toHaveTextContent(label);
});

test('the buttons in a form’s header react to every press, even while the post is being uploaded', async () => {
  const [handleNext, handleBack] = [jest.fn(), jest.fn()];
  open({ handleNext, handleBack });
  await userEvent.press(screen.getByTestId('NextButton'));
  screen.rerender(<PostHeader handleBack={handleBack} handleNext={handleNext} isUploadingPost showNextButton />);
  // The spinner has replaced the label, which shows that the second press lands on a busy button.
  expect(screen.getByTestId('NextButton')).toHaveTextContent('');
  await userEvent.press(screen.getByTestId('NextButton'));
  expect(handleNext).toHaveBeenCalledTimes(2);
  await userEvent.press(screen.getByTestId('header-dismiss-btn'));
  expect(handleBack).toHaveBeenCalledTimes(1);
});
