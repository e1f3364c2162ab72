/*
 * Runs the hashtag search against a sandbox server and a real store, through an answer, a lost
 * connection and a search cleared midway.
 */
import { waitFor } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { makeStore } from '@/state/store';

import { clearSearch, findHashtag } from './mentions';

test('suggests the hashtags that begin with the typed text, until one is chosen', async () => {
  const server = startSandbox();
  const store = makeStore();
  logIn(server, store);
  const mentions = () => store.getState().mentions;

  await store.dispatch(findHashtag('oat'));
  expect(mentions()).toMatchObject({ isLoading: false, suggestions: [{ name: 'oatmilk', type: 'hashtag' }] });
  server.goOffline();
  // The same text again: the earlier suggestion must go when the request fails.
  await store.dispatch(findHashtag('oat'));
  expect(mentions()).toMatchObject({ isLoading: false, hasError: true, suggestions: [] });
  server.comeBack();

  server.beSlow(20);
  const late = store.dispatch(findHashtag('oat'));
  // Clearing before the request has started would prove nothing.
  await waitFor(() => expect(mentions().isLoading).toBe(true));
  store.dispatch(clearSearch());
  await late;
  // `toEqual` checks the whole state, so a late answer cannot leave a trace unnoticed.
  expect(mentions()).toEqual({ isLoading: false, hasError: false, error: null, suggestions: [] });
});
