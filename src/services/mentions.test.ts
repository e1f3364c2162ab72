import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { makeStore } from '@/state/store';

import { hashtags } from './hashtags';
import { clearSearch, findHashtag } from './mentions';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  logIn(server, store);
});

const mentions = () => store.getState().mentions;

test('suggests the hashtags that begin with the typed text', async () => {
  await store.dispatch(findHashtag('oat'));
  expect(mentions()).toMatchObject({ isLoading: false, suggestions: [{ name: 'oatmilk', type: 'hashtag' }] });
  expect(server.requests.at(-1)?.url).toMatch(/\?name=oat&fields=id%2Cname%2Ccount%2Cimage&image=&limit=20$/);
  await store.dispatch(findHashtag('nothing-like-it'));
  expect(mentions().suggestions).toEqual([]);
  server.goOffline();
  await store.dispatch(findHashtag('oat'));
  expect(mentions()).toMatchObject({ isLoading: false, hasError: true, error: expect.any(Error) });
});

test('shows nothing any more once a suggestion was chosen', async () => {
  server.beSlow(20);
  const late = store.dispatch(findHashtag('oat'));
  await waitFor(() => expect(mentions().isLoading).toBe(true));
  store.dispatch(clearSearch());
  await late;
  expect(mentions()).toMatchObject({ isLoading: false, suggestions: [] });
});

test('a hashtag is followed and left by its name', async () => {
  const followed = () => server.world.people.named('robin').followedHashtags;
  await store.dispatch(hashtags.follow({ hashtag: 'oatmilk', isFollowing: false }));
  expect(followed()).toContain('oatmilk');
  await store.dispatch(hashtags.follow({ hashtag: 'oatmilk', isFollowing: true }));
  expect(followed()).not.toContain('oatmilk');
  const count = server.requests.length;
  await store.dispatch(hashtags.follow({ hashtag: '', isFollowing: false }));
  expect(server.requests).toHaveLength(count);
});
