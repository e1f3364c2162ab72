/*
 * Runs the first step on top of the home screen, with a sandbox server and a real store, and
 * presses what a writer would press. `open` sets this up for a member or a visitor and returns
 * ways to read the store and the route. The tests then compare the drafts, the current route, the
 * stored flag and the recorded events.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { getItem } from '@/app/storage';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';
import { getLatestHistory } from '@/tracking/analytics';

import { Step0TypeOrOnboarding } from './Step0TypeOrOnboarding';

/**
 * `getByText` throws if the text is missing or occurs twice, so each press also checks what is on
 * the screen.
 */
const press = (text: string) => fireEvent.press(screen.getByText(text));

function open({ isMember = true } = {}) {
  const server = startSandbox();
  const store = makeStore();
  if (isMember) {
    logIn(server, store);
    // The step passes `state.token` to `ifLoggedIn`, so a member needs one in the store.
    store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
  }
  const screens = { Step0TypeOrOnboarding };
  // The routes to which the step can lead: the photos for a member, the login for a visitor.
  const others = ['AddPhotos', 'AuthContainer'] as const;
  const navigation = renderOverHome({ name: 'Step0TypeOrOnboarding', screens, others: [...others], store });
  // `route` is a function because the current route has to be read anew after each navigation.
  return { store, route: () => navigation.getCurrentRoute(), goBack: () => act(() => navigation.goBack()) };
}

test('after the explanation of reviews, a new review starts with its photos', async () => {
  const { store, route } = open();
  press('Why should you review?');
  press('Next');
  press('Next');
  screen.getByText('Makes it easier for the community to discover vegan options');
  // Found by its role, because the header's title has the same text as the button on the last
  // page.
  fireEvent.press(screen.getByRole('button', { name: 'Post a review' }));
  expect(selectViewer(store.getState()).viewedPostOnboarding).toBe(true);
  // Storage gives the flag back as text, not as a boolean.
  expect(await getItem('viewedPostOnboarding')).toBe('true');

  press('Product');
  expect(store.getState().reviews.post.type).toBe('product');
  await waitFor(() => expect(route()?.name).toBe('AddPhotos'));
  expect(route()?.params).toMatchObject({ entityType: 'post', nextScreen: 'Step1SelectSource' });
});

test('the text of a review is kept when its writer goes back to change the type, unlike its labels', async () => {
  const { store, route, goBack } = open();
  press('Product');
  await waitFor(() => expect(route()?.name).toBe('AddPhotos'));
  for (const [category, value] of Object.entries({ text: 'Crisp', sustainabilityLabels: ['#recyclable'] }))
    act(() => void store.dispatch({ type: 'UPDATE_POST_FIELD', category, value }));
  // The step stays mounted below the photos, so it still knows the id of its draft.
  goBack();
  press('Dish');
  expect(store.getState().reviews.post).toMatchObject({ type: 'dish', text: 'Crisp' });
  // Accepts both a missing and an empty list of labels.
  expect(store.getState().reviews.post.sustainabilityLabels ?? []).toEqual([]);
});

test('a visitor has to log in before choosing photos', async () => {
  const { store, route } = open({ isMember: false });
  press('Dish');
  await waitFor(() => expect(route()?.name).toBe('AuthContainer'));
  // The empty type shows that no draft was begun before the login.
  expect(store.getState().reviews.post.type).toBe('');
});

test('going back from the explanation leaves the whole screen', () => {
  const { route } = open();
  press('Why should you review?');
  fireEvent.press(screen.getByTestId('header-back-btn'));
  expect(route()?.name).toBe('Home');
  // The history starts with the newest event, so the names are swapped back into the order of
  // sending.
  const [last, before] = getLatestHistory().map(({ event }) => event);
  expect([before, last]).toEqual(['dismiss landing modal', 'discard create review']);
});
