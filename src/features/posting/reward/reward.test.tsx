/*
 * Checks the reward screen, and the thunk that announces rewards, against the sandbox server and a
 * store made for each rendering. The tests of the screen itself go through open, which logs in and
 * renders ReviewReward over the home screen. The others start the sandbox themselves: one looks up
 * article slugs, the other begins on an edit screen and lets the rewards arrive by dispatch.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { reviewRecord } from '@sandbox/records/reviews';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { languageCodes } from '@/app/constants/languageCodes';
import { articleSlugs } from '@/features/articles/public/articleSlugs';
import { sharedContents } from '@/platform/share.web';
import { showYouWillGetRewardSoon } from '@/services/post/showYouWillGetRewardSoon';
import { makeStore } from '@/state/store';

import { ReviewReward } from './ReviewReward';

/**
 * Fields in change win over those of the sandbox's product review, even when they are undefined: {
 * impactAmount: undefined } erases the amount. The merge is shallow, so a given product replaces
 * the whole product.
 */
function open(change: object) {
  const server = startSandbox();
  const store = makeStore();
  logIn(server, store);
  const { world } = server;
  const review = {
    ...reviewRecord(
      world,
      world.reviews.find(({ type }) => type === 'product')!,
    ),
    ...change,
  };
  const navigation = renderOverHome({
    name: 'ReviewReward',
    params: { review },
    screens: { ReviewReward },
    others: ['Article', 'GiveToPartners', 'Review'],
    store,
  });
  return { server, route: () => navigation.getCurrentRoute() };
}

// The reward is one dollar more than the credit: 1.5 gives US$2.50, and no credit gives US$1.00. A
// string matches a whole text, so in the second row a bare "US$" has to stand on its own.
test.each([
  [1.5, 'US$2.50', 'US$1.50'],
  [undefined, 'US$1.00', 'US$'],
])('a credit of %p makes a reward of %s', (impactAmount, reward, credit) => {
  open({ impactAmount });
  expect(screen.getByText(`🎉 Amazing, you got ${reward}`)).toBeOnTheScreen();
  expect(screen.getAllByText(credit).length).toBeGreaterThan(0);
});

// 0.4 of 100 rounds to 0, and a baseline of 0 also counts as no saving, so neither shows the line.
// The dish row has a delta that would give 25%, which proves that the type alone hides it.
test.each([
  ['product', 25, 200, '13%'],
  ['product', 0.4, 100, undefined],
  ['product', 5, 0, undefined],
  ['dish', 25, 100, undefined],
])('the saving of a %s with carbon delta %p and baseline %p is %s', (type, carbonDelta, carbonBaseline, saved) => {
  open({ type, product: { name: 'Oat drink', impact: { carbonDelta, carbonBaseline } } });
  // The query variant returns null where getByRole would throw, as the rows without a saving need.
  const line = screen.queryByRole('button', { name: /^You saved/ });
  if (saved) expect(line).toHaveTextContent(`You saved ${saved} CO₂e!`);
  else expect(line).toBeNull();
});

test('the articles to which the reward links exist in every language', () => {
  const { articles } = startSandbox().world;
  // One flat list holds the slugs of all languages, so an article missing in a single language
  // fails the test.
  const slugs = Object.values(languageCodes).flatMap((code) => Object.values(articleSlugs(code)));
  for (const slug of slugs) expect(articles.named(slug).title).not.toBe('');
});

test('two presses on "Invite a friend" share one invitation, and the button works even offline', async () => {
  const { server } = open({});
  server.beSlow(50);
  // This list belongs to the module and may already hold entries, so the test counts from its
  // present length.
  const before = sharedContents.length;
  const invite = screen.getByText('Invite a friend');
  fireEvent.press(invite);
  fireEvent.press(invite);
  await waitFor(() => expect(sharedContents).toHaveLength(before + 1));
  server.goOffline();
  fireEvent.press(invite);
  await waitFor(() => expect(sharedContents).toHaveLength(before + 2));
});

test('rewards wait until an edit is closed, and appear one at a time', async () => {
  const server = startSandbox();
  const store = makeStore();
  logIn(server, store);
  const navigation = renderOverHome({
    name: 'EditReviewStack',
    screens: { ReviewReward },
    others: ['EditReviewStack', 'Feed'],
    store,
  });
  const credited = server.world.reviews.filter(({ isCredited }) => isCredited === true).slice(0, 2);
  // Both rewards are announced while the edit is open, one after the other, so the order of
  // credited is the order in which they must appear.
  for (const review of credited) await act(() => store.dispatch(showYouWillGetRewardSoon(review)));
  expect(navigation.getCurrentRoute()?.name).toBe('EditReviewStack');
  act(() => navigation.navigate('Feed'));
  for (const { _id } of credited) {
    await waitFor(() =>
      expect(navigation.getCurrentRoute()).toMatchObject({ name: 'ReviewReward', params: { review: { _id } } }),
    );
    // Closing one reward makes room for the next; without this step the second wait would time
    // out.
    act(() => navigation.goBack());
  }
});
