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
  ['the newest answer counts', 'a b', ['b', 'a'], 'b'],
  ['an answer waits for a newer one', 'a b', ['a', 'b'], 'b'],
  ['the one before stands in for a failure', 'a b', ['a', '!b'], 'a'],
  ['also when it comes later', 'a b', ['!b', 'a'], 'a'],
  ['the newest of the good ones does', 'a b c', ['!c', 'b', 'a'], 'b'],
  ['an older failure is not heard', 'a b', ['!a', 'b'], 'b'],
  ['nor one that comes late', 'a b', ['b', '!a'], 'b'],
  ['only when all have failed there is a failure', 'a b c', ['!b', '!c', '!a'], undefined],
])('of requests that ask the same %s', async (_, names, steps, expected) => {
  const { ask, settle, shown, heard } = openRequests();
  for (const name of names.split(' ')) ask(name, 'same');
  for (const step of steps) await settle(step);
  expect(shown).toEqual(expected ? [expected] : []);
  // All who have asked hear the same.
  expect(heard).toEqual(names.split(' ').map(() => expected ?? 'failure'));
});

test('the newest answer waits for no older one', async () => {
  const { ask, settle, shown } = openRequests();
  ask('a', 'same');
  ask('b', 'same');
  await settle('b');
  expect(shown).toEqual(['b']);
});

test('one that is sent while another is awaited is the newest', async () => {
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

test('an answer to another question does not stand in', async () => {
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

test('what a log-out has cut off holds up nobody', async () => {
  const { ask, settle, heard } = openRequests();
  ask('former', 'same');
  endSession();
  ask('next', 'same');
  await settle('!next');
  expect(heard).toEqual(['failure']);
});
