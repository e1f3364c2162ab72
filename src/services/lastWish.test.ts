/*
 * Runs `wish` against a fake like button and a fake server, and checks that both hold the same
 * value in the end. Each request stays open until the test answers it by a word, so a test decides
 * what happens between a press and its answer. `shown` is what the button displays, `server` what
 * the server holds, and `sent` the order of the requests. A wish belongs to a session, so the
 * session is also what separates the tests.
 */
import { waitFor } from '@testing-library/react-native';

import { endSession } from '@/api/session/session';

import { wish } from './lastWish';

// Every test uses the same `about`, so a wish left over in the session would be taken for a
// running or finished one by the next test.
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
            // "done but unheard" changes the server and still rejects. "at work" rejects first and
            // changes the server 100 ms later. "lost" rejects and changes nothing.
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
    // Answers go to the oldest open request first.
    open.shift()?.(how);
    // Lets the pending promise callbacks run, so that `wish` has handled this answer, and sent a
    // follow-up if it needs one, before the test goes on.
    await new Promise(setImmediate);
  };
  return { press, answer, sent, shown, server, open };
}

const both = (isOn: boolean) => ({ shown: { isOn }, server: { isOn } });

// With "on off on", the wanted value is on again when the first answer arrives. It equals what was
// sent, so the loop ends after one request. With "on off" it differs, and a second request
// follows.
test.each([
  ['one press', 'on', ['done'], ['on'], both(true)],
  ['two quick presses', 'on off', ['done', 'done'], ['on', 'off'], both(false)],
  ['three quick presses, which need only one request', 'on off on', ['done'], ['on'], both(true)],
  ['five quick presses', 'on off on off on', ['done'], ['on'], both(true)],
  ['a refusal', 'on', ['refused'], ['on'], both(false)],
  ['a refusal of the first of two presses', 'on off', ['refused', 'done'], ['on', 'off'], both(false)],
  ['a lost response to the first of two presses', 'on off', ['done but unheard', 'done'], ['on', 'off'], both(false)],
  ['a refusal of the second of two presses', 'on off', ['done', 'refused'], ['on', 'off'], both(true)],
  ['two presses without a connection', 'on off', ['lost', 'lost'], ['on', 'off'], both(false)],
])('the screen and the server agree after %s', async (_, presses, answers, requests, end) => {
  const { press, answer, ...like } = aLike();
  const outcomes = presses.split(' ').map((wanted) => press(wanted === 'on'));
  expect(like.shown.isOn).toBe(presses.endsWith('on'));
  // The second request waits for the answer to the first one, however late that is.
  await waitFor(() => expect(like.sent).toEqual(['on']));
  for (const how of answers) await answer(how);
  expect(like).toMatchObject({ sent: requests, open: [], ...end });
  // A press during a running request gets the outcome of that request, so all presses resolve with
  // the same final value.
  expect(new Set(await Promise.all(outcomes))).toEqual(new Set([end.shown.isOn]));
});

// In the second row the late "on" reaches the server after the "off" was done. The server ends
// with true, and the screen follows it rather than the last press.
test.each([
  ['reverted after a failure', 'on', ['at work'], false],
  ['taken back by a second press', 'on off', ['at work', 'done'], false],
])(
  'a like that was %s shows again when the server has carried it out after all',
  async (_, presses, answers, shownFirst) => {
    const { press, answer, shown, server } = aLike();
    const outcomes = presses.split(' ').map((wanted) => press(wanted === 'on'));
    for (const how of answers) await answer(how);
    await Promise.all(outcomes);
    expect({ shown, server }).toEqual(both(shownFirst));
    await waitFor(() => expect({ shown, server }).toEqual(both(true)));
  },
);

test('with staysWhenFailed, a failed like stays on the screen until the server is asked again', async () => {
  const { press, answer, shown } = aLike(true);
  const outcome = press(true);
  await answer('lost');
  expect([await outcome, shown.isOn]).toEqual([true, true]);
  // The failed wish resolved with true, which is what stays on the screen. The look that is
  // scheduled after an unclear failure then finds false and shows it.
  await waitFor(() => expect(shown.isOn).toBe(false));
});

test('a read during the request does not undo a press', async () => {
  const { press, answer, shown } = aLike();
  void press(true);
  // Stands in for a read that brings the old value while the request is open.
  shown.isOn = false;
  await answer('done');
  expect(shown.isOn).toBe(true);
});

test('a log-out drops the former member’s next request, and does not delay those of the next member', async () => {
  const { press, answer, sent } = aLike();
  void press(true);
  await waitFor(() => expect(sent).toEqual(['on']));
  void press(false);
  endSession();
  void press(true);
  await waitFor(() => expect(sent).toEqual(['on', 'on']));
  // This answers the former member's request. Their session is over by then, so the loop ends
  // without sending the "off" that was waiting.
  await answer('done');
  expect(sent).toEqual(['on', 'on']);
});
