/*
 * Types into a listing by dispatching to a real store, and checks which hashtags and members are
 * then offered. The typed tag and the results reach the list through the state, and two mocks
 * record what was chosen or cancelled.
 */
import { act, screen, userEvent } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { reviews } from '@/services/reviews';
import { useAppSelector } from '@/state/hooks';
import { makeStore } from '@/state/store';

import { TagSuggestions } from './TagSuggestions';

const [addTag, cancelAddTag] = [jest.fn(), jest.fn()];

/**
 * Joins the store to the list as a form would, so that a dispatch is enough to draw it anew.
 */
function ListingTags() {
  const { tagType, tagText } = useAppSelector(({ reviews: { salesPost } }) => salesPost);
  const hashtags = useAppSelector((state) => state.hashtags.comment);
  const users = useAppSelector((state) => state.users.comment);
  return <TagSuggestions {...{ tagType, tagText, hashtags, users, addTag, cancelAddTag }} id="offers" />;
}

test('suggests hashtags and members for the word typed into a listing', async () => {
  const server = startSandbox();
  const store = makeStore();
  logIn(server, store);
  renderWithStore(<ListingTags />, store);
  // The caret is put at the end of the text, where a member would have just typed.
  const type = (text: string) =>
    act(() => store.dispatch(reviews.checkForTag({ type: 'salesPost', text, start: text.length, end: text.length })));

  type('I love #vegan');
  expect(await screen.findByText('Searching for "vegan"')).toBeOnTheScreen();
  await userEvent.press(await screen.findByText('veganuary'));
  expect(addTag).toHaveBeenLastCalledWith('veganuary');
  expect(screen.getByText('Add a hashtag')).toBeOnTheScreen();

  // `addTag` is a mock and changes no text, so the next word comes as a whole new text.
  type('Ask @basti');
  await userEvent.press(await screen.findByText('bastien'));
  expect(addTag).toHaveBeenLastCalledWith('bastien');

  type('Ask @nobodylikethis');
  expect(await screen.findByText('No results found')).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Cancel'));
  expect(cancelAddTag).toHaveBeenCalledTimes(1);
});
