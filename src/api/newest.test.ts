import { askForList, Overtaken } from './newest';
import { endSession } from './session/session';

/** Requests for one list, answered by the test in any order. The list gets `shown`, the callers get `heard`. */
function openRequests() {
  const shown: string[] = [];
  const heard: string[] = [];
  const open: Record<string, { resolve: (answer: string) => void; reject: (error: Error) => void }> = {};
  const ask = (name: string, question: string) =>
    void askForList('list', question, async () => {
      const answer = await new Promise<string>((resolve, reject) => (open[name] = { resolve, reject }));
      return () => {
        shown.push(answer);
        return answer;
      };
    }).then(
      (answer) => heard.push(answer),
      (error) => heard.push(error instanceof Overtaken ? 'overtaken' : 'failure'),
    );
  /** "a" answers the request of this name, "!a" makes it fail. */
  const settle = async (step: string) => {
    const name = step.replace('!', '');
    if (step === name) open[name]!.resolve(name);
    else open[name]!.reject(new Error(name));
    await new Promise(setImmediate);
  };
  return { ask, settle, shown, heard };
}

afterEach(endSession);

test.each([
  ['the newest answer is used, and older ones that come later are ignored', 'a b', ['b', 'a'], 'b'],
  ['an older answer waits for the newest request', 'a b', ['a', 'b'], 'b'],
  ['an older answer is used when the newest request fails', 'a b', ['a', '!b'], 'a'],
  ['an older answer is used even if it comes after the newest request has failed', 'a b', ['!b', 'a'], 'a'],
  ['the newest successful answer is used', 'a b c', ['!c', 'b', 'a'], 'b'],
  ['the failure of an older request is ignored', 'a b', ['!a', 'b'], 'b'],
  ['the late failure of an older request is ignored', 'a b', ['b', '!a'], 'b'],
  ['they fail only if all of them have failed', 'a b c', ['!b', '!c', '!a'], undefined],
])('identical requests: %s', async (_, names, steps, expected) => {
  const { ask, settle, shown, heard } = openRequests();
  for (const name of names.split(' ')) ask(name, 'same');
  for (const step of steps) await settle(step);
  expect(shown).toEqual(expected ? [expected] : []);
  // All who have asked hear the same.
  expect(heard).toEqual(names.split(' ').map(() => expected ?? 'failure'));
});

test('the newest answer is shown without waiting for older ones', async () => {
  const { ask, settle, shown } = openRequests();
  ask('a', 'same');
  ask('b', 'same');
  await settle('b');
  expect(shown).toEqual(['b']);
});

test('an older answer also waits for a request that was sent after another had failed', async () => {
  const { ask, settle, shown } = openRequests();
  ask('a', 'same');
  ask('b', 'same');
  await settle('!b');
  ask('c', 'same');
  await settle('a');
  expect(shown).toEqual([]);
  await settle('c');
  expect(shown).toEqual(['c']);
});

test('a failed request is not replaced by the answer to an earlier request for something else', async () => {
  const { ask, settle, heard } = openRequests();
  ask('popular', 'popular');
  ask('recent', 'recent');
  await settle('!recent');
  await settle('popular');
  expect(heard).toEqual(['failure', 'overtaken']);

  ask('again', 'recent');
  await settle('!again');
  expect(heard).toEqual(['failure', 'overtaken', 'failure']);
});

test('a request cancelled by a log-out does not delay the result of later ones', async () => {
  const { ask, settle, heard } = openRequests();
  ask('former', 'same');
  endSession();
  ask('next', 'same');
  await settle('!next');
  expect(heard).toEqual(['failure']);
});
