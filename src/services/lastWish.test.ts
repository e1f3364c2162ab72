import { waitFor } from '@testing-library/react-native';

import { endSession } from '@/api/session/session';

import { wish } from './lastWish';

afterEach(endSession);

/** A like button, and a server whose answers the test gives. */
function aLike(staysWhenFailed = false) {
  const shown = { isOn: false };
  const server = { isOn: false };
  const sent: string[] = [];
  const open: ((answer: string) => void)[] = [];
  const press = (isOn: boolean) =>
    wish({
      about: 'like review 1',
      isOn,
      staysWhenFailed,
      show: (next) => (shown.isOn = next),
      look: async () => server.isOn,
      send: (next) => {
        sent.push(next ? 'on' : 'off');
        return new Promise((resolve, reject) =>
          open.push((answer) => {
            const arrive = () => (server.isOn = next);
            if (answer === 'at work') setTimeout(arrive, 100);
            else if (answer.startsWith('done')) arrive();
            if (answer === 'done') resolve(true);
            else if (answer === 'refused') resolve(false);
            else reject(new Error(answer));
          }),
        );
      },
    });
  const answer = async (how: string) => {
    await waitFor(() => expect(open).not.toEqual([]));
    open.shift()?.(how);
    await new Promise(setImmediate);
  };
  return { press, answer, sent, shown, server, open };
}

const both = (isOn: boolean) => ({ shown: { isOn }, server: { isOn } });

test.each([
  ['one press', 'on', ['done'], ['on'], both(true)],
  ['two quick presses', 'on off', ['done', 'done'], ['on', 'off'], both(false)],
  ['three, of which the last asks for what was sent', 'on off on', ['done'], ['on'], both(true)],
  ['five', 'on off on off on', ['done'], ['on'], both(true)],
  ['a refusal', 'on', ['refused'], ['on'], both(false)],
  ['a refusal after a change of mind', 'on off', ['refused', 'done'], ['on', 'off'], both(false)],
  [
    'an answer that was lost, after a change of mind',
    'on off',
    ['done but unheard', 'done'],
    ['on', 'off'],
    both(false),
  ],
  ['a change of mind that is refused', 'on off', ['done', 'refused'], ['on', 'off'], both(true)],
  ['a line that is down', 'on off', ['lost', 'lost'], ['on', 'off'], both(false)],
])('%s', async (_, presses, answers, requests, end) => {
  const { press, answer, ...like } = aLike();
  const outcomes = presses.split(' ').map((wanted) => press(wanted === 'on'));
  expect(like.shown.isOn).toBe(presses.endsWith('on'));
  // The second request waits for the answer to the first one, however late that is.
  await waitFor(() => expect(like.sent).toEqual(['on']));
  for (const how of answers) await answer(how);
  expect(like).toMatchObject({ sent: requests, open: [], ...end });
  expect(new Set(await Promise.all(outcomes))).toEqual(new Set([end.shown.isOn]));
});

test.each([
  ['taken back at once', 'on', ['at work'], false],
  ['changed back meanwhile', 'on off', ['at work', 'done'], false],
])('what was %s shows again when the server has done it after all', async (_, presses, answers, shownFirst) => {
  const { press, answer, shown, server } = aLike();
  const outcomes = presses.split(' ').map((wanted) => press(wanted === 'on'));
  for (const how of answers) await answer(how);
  await Promise.all(outcomes);
  expect({ shown, server }).toEqual(both(shownFirst));
  await waitFor(() => expect({ shown, server }).toEqual(both(true)));
});

test('a failed like can stay on the screen until the server is asked again', async () => {
  const { press, answer, shown } = aLike(true);
  const outcome = press(true);
  await answer('lost');
  expect([await outcome, shown.isOn]).toEqual([true, true]);
  await waitFor(() => expect(shown.isOn).toBe(false));
});

test('what was read meanwhile does not undo the wish', async () => {
  const { press, answer, shown } = aLike();
  void press(true);
  shown.isOn = false;
  await answer('done');
  expect(shown.isOn).toBe(true);
});

test('after a log-out the next member begins anew, and nothing more goes out for the former one', async () => {
  const { press, answer, sent } = aLike();
  void press(true);
  await waitFor(() => expect(sent).toEqual(['on']));
  void press(false);
  endSession();
  void press(true);
  await waitFor(() => expect(sent).toEqual(['on', 'on']));
  await answer('done');
  expect(sent).toEqual(['on', 'on']);
});
