/*
 * Runs the comment field and the review field against a sandbox server, with a new store for each
 * test. Typed text goes through the fields, which search for the current word, show suggestions
 * and report the plain and annotated text. The tests also change the server's speed and
 * connection, to check that late, empty and failed answers leave the right list on screen.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { makeStore } from '@/state/store';

import { TaggableCommentTextInput } from './public/TaggableCommentTextInput';
import { TaggableTextInput } from './public/TaggableTextInput';
import type { TextReport } from './public/taggedText';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
});

const idOf = (username: string) => server.world.people.named(username)._id;
/**
 * Skips the blur that would otherwise end the typing, because leaving the field closes its
 * suggestions.
 */
const write = async (text: string, field = 'taggable-comment-input') =>
  userEvent.type(screen.getByTestId(field), text, { skipBlur: true });

test('a comment stays in its field with its mentions until it is accepted, and two presses send it once', async () => {
  // Keeps each submission open until the test calls its resolver, so that the second press falls
  // into the wait.
  const answers: ((isAccepted: boolean) => void)[] = [];
  const submit = jest.fn((_comment: unknown) => new Promise<boolean>((answer) => answers.push(answer)));
  renderWithStore(<TaggableCommentTextInput onSubmit={submit} placeholder="Add a comment..." />, store);
  const send = () => userEvent.press(screen.getByTestId('taggable-create-comment'));
  const shown = () => screen.getByTestId('taggable-comment-input');
  await send();
  expect(submit).not.toHaveBeenCalled();

  await write('Well said @basti');
  await userEvent.press(await screen.findByText('bastien'));
  await write('and @oa');
  await send();
  await send();
  expect(submit).toHaveBeenCalledTimes(1);
  const id = idOf('bastien');
  expect(submit).toHaveBeenCalledWith({
    plainText: 'Well said @bastien and @oa',
    annotatedText: `Well said @[bastien](user-${id}) and @oa`,
    taggedEntities: [{ type: 'user', id, name: 'bastien' }],
  });

  await act(async () => answers[0]?.(false));
  expect(shown()).toHaveDisplayValue('Well said @bastien and @oa');
  await send();
  // After a refusal, the same text, markup and entities are sent again.
  expect(submit.mock.calls[1]).toEqual(submit.mock.calls[0]);
  await act(async () => answers[1]?.(true));
  expect(shown()).toHaveDisplayValue('');
});

test('a member with a business can choose in whose name to comment, and sees whom they reply to', async () => {
  const identities = [
    { _id: '1', username: 'robin', name: 'Robin' },
    { _id: '2', name: 'Green Fork' },
  ];
  const [choose, cancel] = [jest.fn(), jest.fn()];
  renderWithStore(
    <TaggableCommentTextInput
      identities={identities}
      onIdentityChange={choose}
      onReplyCancel={cancel}
      onSubmit={() => true}
      placeholder="Add a comment..."
      replyingTo={{ user: { _id: '3', username: 'lucia' }, restaurant: { _id: '4', name: 'Tofu Bar' } }}
    />,
    store,
  );
  // The answered comment has both a user and a restaurant, and the restaurant is the one named.
  expect(screen.getByText('Replying to Tofu Bar')).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Cancel'));
  expect(cancel).toHaveBeenCalledTimes(1);

  await userEvent.press(screen.getByTestId('identity-toggle'));
  await userEvent.press(screen.getByText('Green Fork'));
  expect(screen.queryByTestId('identities')).toBeNull();
  expect(choose).toHaveBeenCalledWith(identities[1]);
});

test('suggestions are shown only for the current keyword, and without blocked members', async () => {
  server.world.people.named('robin').blockedUsers = [idOf('bastien')];
  logIn(server, store);
  const reports: TextReport[] = [];
  renderWithStore(<TaggableTextInput onChange={(report) => reports.push(report)} placeholder="Text" />, store);
  const field = 'taggable-text-input';
  const searches = () => server.requests.filter(({ path }) => /\/search\/|v2\/hashtags/.test(path)).length;

  await write('@', field);
  // A lone "@" has an empty keyword, for which no suggestions are shown.
  expect(reports.at(-1)).toMatchObject({ keyword: '', plainText: '@' });
  server.beSlow(300);
  await write('ba', field);
  expect(screen.getByText('Searching for "ba"')).toBeOnTheScreen();
  // Two letters were typed, but the pause lets one search go out for both.
  await waitFor(() => expect(searches()).toBe(1));
  server.comeBack();
  await write('\n#vega', field);
  expect(await screen.findByText('veganuary')).toBeOnTheScreen();
  // Gives the delayed answer for "ba" time to arrive. It must not replace the list for "vega".
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(screen.getByText('veganuary')).toBeOnTheScreen();

  // The Tab key leads from the field into the list of suggestions, which stays open.
  const { nativeID } = screen.getByTestId('suggestions').props;
  // Acts like a web element inside the list: its `closest` matches nothing but the selector for
  // the list's own id.
  const relatedTarget = { closest: (selector: string) => selector === `[id="${nativeID}"]` };
  fireEvent(screen.getByTestId(field), 'blur', { nativeEvent: { relatedTarget } });
  expect(screen.getByText('veganuary')).toBeOnTheScreen();
  fireEvent(screen.getByTestId(field), 'blur', { nativeEvent: {} });
  expect([screen.queryByText('veganuary'), reports.at(-1)?.keyword]).toEqual([null, '']);

  // The name "bastien" would match, but that member is blocked.
  await write('\n@bast', field);
  expect(await screen.findByText('No results found')).toBeOnTheScreen();
  // When the text goes on, the suggestions close, even if the search has not answered yet.
  for (const words of [' ', 'or', '\n#unheard ', 'of']) {
    await write(words, field);
    await waitFor(() => expect(reports.at(-1)?.keyword).toBe(''));
  }

  // A failed search must not count as one without results.
  server.goOffline();
  await write('\n@ken', field);
  await waitFor(() => expect(reports.at(-1)?.keyword).toBe(''));
  expect(screen.queryByText('No results found')).toBeNull();
  server.comeBack();
  // One more letter makes a new keyword, "kenj", and so a new search.
  await write('j', field);
  expect(await screen.findByText('kenji')).toBeOnTheScreen();
});

test('the field starts with the given text, and shows when that is long enough', async () => {
  const text = { taggedText: 'With @[ann](user-1)', normalText: 'With @ann' };
  renderWithStore(<TaggableTextInput {...text} minimumCharacters={12} onChange={() => {}} placeholder="Text" />, store);
  expect(screen.getByTestId('taggable-text-input')).toHaveDisplayValue('With @ann');
  await write('   ', 'taggable-text-input');
  expect(screen.queryByTestId('enough-characters')).toBeNull();
  await write('.', 'taggable-text-input');
  expect(screen.getByTestId('enough-characters')).toBeOnTheScreen();
});
