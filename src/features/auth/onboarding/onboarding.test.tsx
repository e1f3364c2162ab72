import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { setItem } from '@/app/storage';
import { NavigationService } from '@/navigation/NavigationService';
import { marketingRecorder } from '@/platform/marketing.web';
import { api } from '@/services/queries';
import { store } from '@/state/store';
import { logIn } from '@test/logIn';
import { renderApp } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { getSectionKeyAndSearchTermFromSelectedInterests, paramsForTags } from './interests';

// So that animations run inside `act`.
jest.useFakeTimers();

const explore = (sectionKey: string, priority: number) => ({ sectionKey, searchTerm: '', priority });

test('"Explore" opens for the interest with the lowest priority number, the first one of equals', () => {
  const choices = [explore('restaurants', 2), explore('products', 1), explore('dishes', 1)];
  const exploreInterests = choices.map((choice, order) => ({ explore: choice, order, normalizedName: `${order}` }));
  expect(getSectionKeyAndSearchTermFromSelectedInterests(exploreInterests)).toBe(choices[1]);
  expect(getSectionKeyAndSearchTermFromSelectedInterests([])).toEqual(explore('', 0));
});

test('hashtags are listed once and sorted; the selection keeps the order of the taps', () => {
  const interest = (normalizedName: string, ...hashtags: string[]) => ({
    id: `id-${normalizedName}`,
    name: normalizedName,
    normalizedName,
    order: 1,
    hashtags,
    explore: explore('', 1),
  });
  const interests = [interest('a', 'soup', 'Bread'), interest('b', 'soup', 'apple'), interest('c', 'zest')];
  const params = paramsForTags(interests, ['b', 'a']);
  expect(params).toMatchObject({
    selectedInterests: ['b', 'a'],
    uniqueTags: ['Bread', 'apple', 'soup', 'zest'],
    selectedUniqueTags: ['Bread', 'apple', 'soup'],
  });
  expect(params.exploreInterests.map(({ normalizedName }) => normalizedName)).toEqual(['a', 'b']);
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

async function openOnboarding() {
  const server = startSandbox();
  server.refuse({ path: 'v2/interests', status: 200, late: 1000 });
  await setItem('isSignUpSeen', 'true');
  renderApp();
  await screen.findByTestId('feed-tab');
  act(() => NavigationService.reset({ name: 'OnboardingStack' }));
  await screen.findByText('Select your interests');
  await screen.findByText('Baking', {}, { timeout: 5000 });
  return server;
}

test('"Next" waits for the new member’s record, then saves the choices', async () => {
  const server = await openOnboarding();
  const saved = () => server.requests.filter(({ method }) => method === 'PATCH');
  fireEvent.press(screen.getByRole('checkbox', { name: 'Baking' }));
  press('Next');
  press('Next');
  await act(() => jest.advanceTimersByTimeAsync(400));
  expect(saved()).toHaveLength(0);

  await setItem('token', server.tokenOf('robin'));
  let robin = '';
  act(() => {
    robin = logIn(server, store)._id;
  });
  fireEvent.press(await screen.findByText('#sourdough', {}, { timeout: 5000 }));
  expect(saved().map(({ path }) => path)).toEqual([`/api/v2/users/${robin}`]);
  expect(server.world.people.named('robin').interests).toHaveLength(1);

  press("I'm all set!");
  await waitFor(() => expect(NavigationService.getRouteName()).toBe('Explore'));
  const { followedHashtags } = server.world.people.named('robin');
  expect(followedHashtags).toContain('veganbaking');
  expect(followedHashtags).not.toContain('sourdough');
  expect(marketingRecorder.calls).toContainEqual({
    name: 'setUserAttribute',
    given: ['Interest Hashtags', ['veganbaking']],
  });
});

test('when interests cannot be saved, a message appears and the next step opens', async () => {
  const server = await openOnboarding();
  await setItem('token', server.tokenOf('robin'));
  act(() => void logIn(server, store));
  server.refuse({ method: 'PATCH', path: 'v2/users', status: 500 });
  press('Next');
  await screen.findByText('There was an error updating your details. Please try again.');
  await screen.findByText('Select topics to follow');
});

test('"Next" can be pressed before the interests have loaded, and the next step loads its hashtags itself', async () => {
  const server = startSandbox();
  server.refuse({ path: 'v2/interests', status: 500 });
  store.dispatch(api.util.resetApiState());
  await setItem('isSignUpSeen', 'true');
  await setItem('token', server.tokenOf('robin'));
  renderApp();
  await screen.findByTestId('feed-tab');
  act(() => {
    logIn(server, store);
    NavigationService.reset({ name: 'OnboardingStack' });
  });
  await screen.findByText('Select your interests');
  press('Next');
  await screen.findByText('Select topics to follow');
  await screen.findByRole('button', { name: 'Retry' }, { timeout: 5000 });
  server.comeBack();
  press('Retry');
  await screen.findByText('#sourdough', {}, { timeout: 5000 });
});
