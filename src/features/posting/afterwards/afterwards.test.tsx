/*
 * Checks which answers count as given, then drives the question screens through their buttons
 * against a sandbox server. Each screen test calls open, which fills the draft in a real store
 * before rendering, and then looks at three places: the current route, the draft and the requests
 * the server received. The draft's loading and errors fields play the part of a review that is on
 * its way or has failed. The last test covers the form on a restaurant's page, which hands its
 * answers to a callback instead.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { brandRecord } from '@sandbox/records/goods';
import { restaurantRecord } from '@sandbox/records/places';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import type { CategoryRecord } from '@/state/records/category';
import type { ReviewDraft } from '@/state/reviews/post';
import { makeStore } from '@/state/store';

import { type Answers, givenAnswers } from './answers';
import { BrandOptionals } from './BrandOptionals';
import { Optionals } from './Optionals';
import { RestaurantOptionals } from './RestaurantOptionals';

/**
 * The keys are the route names, and also the names that open accepts.
 */
const screens = { BrandOptionals, Optionals, RestaurantOptionals };
const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));

const vegan = { _id: '1', title: 'Vegan', type: 'cuisine' } as CategoryRecord;

// Each row holds the answers in the draft and what givenAnswers makes of them. Friendliness 0 is
// an answer, although it is falsy. Blank feedback alone counts as nothing, but next to a price it
// is sent as an empty string: '  ' is truthy and is trimmed to '', whereas '' is left out
// altogether. Only feedback is trimmed, so the retailer ' ' stays as it is.
test.each<[Partial<Answers>, object | undefined]>([
  [{ feedback: '', isPoked: false }, undefined],
  [{ feedback: '  ', isPoked: false, price: '', tags: [], retailer: '' }, undefined],
  [
    { feedback: '  ', price: '$$' },
    { feedback: '', price: '$$' },
  ],
  [
    { feedback: ' More beans ', friendliness: 0 },
    { feedback: 'More beans', friendliness: 0 },
  ],
  [
    { feedback: '', isPoked: true, tags: [vegan], retailer: ' ' },
    { isPoked: true, tags: [vegan], retailer: ' ' },
  ],
])('the answers %j are sent as %j', (answers, told) => expect(givenAnswers(answers)).toEqual(told));

/**
 * Returns functions rather than values for the draft, the route and the requests, so that every
 * call reads the present state.
 */
function open(name: keyof typeof screens, draft: Partial<ReviewDraft> = {}, params?: object) {
  const server = startSandbox();
  const store = makeStore();
  logIn(server, store);
  const { restaurants, brands } = server.world;
  const about = {
    restaurant: restaurantRecord(server.world, restaurants.named('Green Fork')),
    brand: brandRecord(server.world, brands.named('Oat & Co')),
  };
  // The draft of the test comes last and can replace a default, such as the known brand by a new
  // one without an _id.
  const fields = { type: name === 'BrandOptionals' ? 'product' : 'dish', ...about, ...draft };
  // Runs before the screen is rendered, so that its first render already has the whole review.
  for (const [category, value] of Object.entries(fields))
    store.dispatch({ type: 'UPDATE_POST_FIELD', category, value });
  const navigation = renderOverHome({ name, params, screens, store });
  return {
    server,
    draft: () => store.getState().reviews.post,
    go: (next: string, nextParams: object) => act(() => navigation.navigate(next, nextParams)),
    route: () => navigation.getCurrentRoute()?.name,
    told: () => server.requests.filter(({ path }) => path.endsWith('/provided-info')),
    set: (category: string, value: unknown) =>
      act(() => store.dispatch({ type: 'UPDATE_POST_FIELD', category, value })),
  };
}

test('choosing "Very Friendly" takes back a poke, and two presses send the answers once, even if the review has failed', async () => {
  // The review is still being sent here. Answers about a restaurant need not wait for it, so Skip
  // and Submit work all the same.
  const { draft, route, set, told } = open('RestaurantOptionals', { loading: true });
  expect(screen.getByRole('button', { name: 'Skip' })).toBeOnTheScreen();
  // "Unfriendly" is 0, which is below 2 and so makes the poke button appear for the next line.
  press('Unfriendly', 'radio');
  fireEvent.press(screen.getByText('Poke'));
  press('Very Friendly', 'radio');
  expect(screen.queryByText('Poked')).toBeNull();
  set('loading', false);
  set('errors', { creating: 'Please try again' });
  // Looked up once and pressed twice: the first press replaces the screen with the feed, and leave
  // ignores the second because the screen has lost focus.
  const submit = screen.getByRole('button', { name: 'Submit' });
  fireEvent.press(submit);
  fireEvent.press(submit);
  expect(route()).toBe('Main');
  await waitFor(() => expect(told()).toHaveLength(1));
  expect(told()[0]?.body).toMatchObject({ providedInfo: { friendliness: 2 }, source: 'review' });
  // The next try of the review must not send the answers again.
  expect(givenAnswers(draft().providedInfo)).toBeUndefined();
  // Clearing the answers must not wipe the reason why the review failed, since its form still has
  // to show it.
  expect(draft().errors).toEqual({ creating: 'Please try again' });
});

test('answers that do not arrive are back for the next try of a failed review', async () => {
  const errors = { creating: 'Please try again' };
  const { draft, server } = open('RestaurantOptionals', { errors });
  // Only now, so that the screen opens normally and just the sending of the answers fails.
  server.goOffline();
  press('Unfriendly', 'radio');
  press('Submit');
  // The draft loses the answers on submitting and regains them when the request has failed, hence
  // the wait.
  await waitFor(() => expect(draft()).toMatchObject({ providedInfo: { friendliness: 0 }, errors }));
});

test('answers about a new brand wait for its review, and are kept when that fails', () => {
  // The brand has a name but no _id: the server does not know it until the review has been
  // created.
  const { draft, route, set, told } = open('BrandOptionals', { loading: true, brand: { name: 'Bean There' } });
  press('$$', 'radio');
  press('Submit');
  expect(route()).toBe('BrandOptionals');
  expect(screen.getByRole('button', { name: 'Submit' })).toBeBusy();
  // Loading ends while the brand still has no _id, as after a failed review. Submit now leaves the
  // screen, but sends nothing and keeps the price in the draft.
  set('loading', false);
  press('Submit');
  expect(route()).toBe('Main');
  expect(told()).toHaveLength(0);
  expect(draft().providedInfo).toMatchObject({ price: '$$' });
});

test('the questions on a restaurant’s page close once their answers are accepted, or at once if there are none', async () => {
  // Holds the resolve function of the latest submitOptionals call, so that the test decides when
  // and how the server responds. Each new call replaces it.
  let answer = (_isDone: boolean) => {};
  const submitOptionals = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
  const { go, route } = open('Optionals', {}, { name: 'Green Fork', submitOptionals });
  const submit = async (isDone: boolean) => {
    press('Submit');
    await act(async () => answer(isDone));
  };
  press('Unfriendly', 'radio');
  await submit(false);
  // This form passes the chosen friendliness on as type, so "Unfriendly" becomes 0.
  expect(submitOptionals).toHaveBeenCalledWith({ type: 0 });
  expect(route()).toBe('Optionals');

  // A late response must not close the form for the next restaurant.
  press('Submit');
  // The second submission is still unanswered when the form is closed. Its response comes only
  // after the next form has opened.
  press('close');
  expect(route()).toBe('Home');
  go('Optionals', { submitOptionals });
  await act(async () => answer(true));
  expect(route()).toBe('Optionals');
  press('Unfriendly', 'radio');
  await submit(true);
  expect(route()).toBe('Home');

  go('Optionals', { submitOptionals });
  press('Submit');
  expect(route()).toBe('Home');
  // The calls are the refused one, the late one and the accepted one. The last press of Submit had
  // no answers to send and closed the form without a call.
  expect(submitOptionals).toHaveBeenCalledTimes(3);
});
