/*
 * Runs the media strip against a real store and changes the drafts by dispatching, so that the
 * selector, the tiles and the counter are tested together.
 */
import { act, screen, userEvent } from '@testing-library/react-native';

import { renderWithStore } from '@test/renderApp';

import { UPDATE_EDIT_IMAGES, UPDATE_GENERAL_POST_IMAGES } from '@/state/reviews/actionTypes';
import type { DraftImage } from '@/state/reviews/media';

import { SelectedMedia } from './SelectedMedia';

const photo = (tempID: number): DraftImage => ({
  tempID,
  path: `file:///${tempID}.jpg`,
  type: 'image/jpeg',
  albumName: 'Recent',
});
/**
 * 75 seconds are expected to appear as 1:15.
 */
const video: DraftImage = { _id: '1', path: 'https://pictures.example/1.jpg', type: 'video', video: { duration: 75 } };

test('a form shows the media of its own draft, the length of a video and how many more photos there are', async () => {
  const press = jest.fn();
  const { store } = renderWithStore(<SelectedMedia handlePress={press} type="general" />);
  await userEvent.press(screen.getByTestId('selectedMedia'));
  expect(press).toHaveBeenCalledTimes(1);

  const choose = (images: DraftImage[]) => act(() => store.dispatch({ type: UPDATE_GENERAL_POST_IMAGES, images }));
  // These six belong to the draft of another form. The strip for "general" must not show them.
  act(() => store.dispatch({ type: UPDATE_EDIT_IMAGES, images: [1, 2, 3, 4, 5, 6].map(photo) }));
  choose([video, ...[1, 2, 3].map(photo)]);
  expect(screen.getByTestId('selectedMedia')).toHaveTextContent('1:15');
  // Five images for four tiles: three stay uncovered, and the veil on the fourth counts the
  // remaining two.
  choose([photo(1), ...[2, 3, 4, 5].map(photo)]);
  expect(screen.getByTestId('selectedMedia')).toHaveTextContent('+2');
});
