import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { selectIsFollowing } from '@/state/follows/selectors';
import { makeStore } from '@/state/store';
import type { AppThunk } from '@/state/types';

import { noteChange, read } from './read';
import { services } from './services';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
});

/** An answer that the test gives. */
function laterAnswer<Answer>() {
  let give = (_: Answer) => {};
  const answer = new Promise<Answer>((resolve) => (give = resolve));
  return { answer, give };
}

describe('whom the viewer follows', () => {
  const isFollowed = (_id: string) => selectIsFollowing(store.getState(), { _id });

  test.each<[string, (kenji: string) => AppThunk<unknown>]>([
    ['a profile', () => services.users.fetchUser('kenji')],
    ['a member’s posts', (kenji) => services.reviews.fetchProfileFeedReviews({ _id: kenji, isFetchInitial: true })],
    ['the notifications', () => services.notifications.fetchNotifications()],
  ])('is updated from %s, including changes from another phone', async (_, fetch) => {
    const { _id: viewer } = logIn(server, store);
    const { _id: kenji } = server.world.people.named('kenji');
    const robin = server.world.people.named('robin');
    server.world.notifications.add({
      _id: server.world.newId(),
      type: 'followSuccess',
      sender: kenji,
      receiver: viewer,
      createdAt: server.world.clock.iso(),
    });
    for (const isFollowing of [true, false, true]) {
      robin.followedUsers = isFollowing ? [kenji] : [];
      await store.dispatch(fetch(kenji));
      expect(isFollowed(kenji)).toBe(isFollowing);
    }
  });

  test('is not changed by the late answer to an older request', async () => {
    logIn(server, store);
    const older = laterAnswer<object>();
    const reading = store.dispatch(read({ of: 'users', ask: () => older.answer }));
    await store.dispatch(read({ of: 'reviews', ask: async () => [{ user: { _id: 'ada' }, isFollowed: true }] }));
    older.give({ _id: 'ada', isFollowed: false });
    await reading;
    expect(isFollowed('ada')).toBe(true);
  });
});

test('a list that changes during its request is requested again, and only the second answer is shown', async () => {
  const [first, second] = [laterAnswer<string[]>(), laterAnswer<string[]>()];
  const answers = [first.answer, second.answer];
  const show = jest.fn();
  const reading = store.dispatch(read({ of: 'collections', ask: () => answers.shift()!, show }));
  noteChange('collections');
  first.give(['old']);
  second.give(['new']);
  expect(await reading).toEqual([null, ['new']]);
  expect(show.mock.calls).toEqual([[['new']]]);
});
