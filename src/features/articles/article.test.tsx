/*
 * Tests the article page as a whole, with a real store and a sandbox server in place of the
 * network. Before each test both are made anew, then `open` draws the page over the home screen
 * and `settle` moves the fake clock until answers have arrived. The checks look at the screen, at
 * the requests the server received, at its records and at the analytics history.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { articleRecord } from '@sandbox/records/articles';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { AfterCrash } from '@/components/errors/afterCrash';
import type { ScreenProps } from '@/navigation/routes';
import { openedLinks } from '@/platform/links.web';
import { settings } from '@/platform/settings';
import { sharedContents } from '@/platform/share.web';
import { RECEIVED_ARTICLE } from '@/state/articles/actionTypes';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { Article } from './Article';

// Timers stand still from here on: what waits for one happens when `settle` advances the clock.
jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  // This array belongs to a module and outlives a test. It is emptied in place, because the module
  // keeps writing to the same array.
  openedLinks.length = 0;
  // The authorization is kept outside the store, so a new store does not reset it. Tests begin as
  // a visitor.
  setDefaultAuthorization(settings.loggedOutAccessToken);
});

/**
 * The async form also lets promises run between timers, and `act` has React apply the updates
 * before the checks.
 */
const settle = (milliseconds = 300) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * A function, because `server` is replaced before each test.
 */
const row = () => server.world.articles.named('three-words');
/**
 * Keeps repeats and order, so comparing the list also counts the requests.
 */
const requestedPaths = () => server.requests.filter(({ path }) => path.includes('/articles/')).map(({ path }) => path);
/**
 * Newest first, as `getLatestHistory` gives them.
 */
const events = () => getLatestHistory().map(({ event }) => event);
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};

/**
 * `others` are routes the page may lead to. Without `wait`, `settle` uses its own 300
 * milliseconds.
 */
async function open(article: unknown, wait?: number) {
  const others = ['SimpleSignUp', 'Comments', 'Profile'];
  const params = { article, previousScreen: 'feed' };
  const navigation = renderOverHome({ name: 'Article', params, screens: { Article }, others, store });
  await settle(wait);
  return navigation;
}

// The cases differ in what the route knows: the slug, the id, or the whole article. With both at
// hand, the request goes by the slug.
test.each<[string, (article: ReturnType<typeof row>) => unknown, string]>([
  ['a link', ({ slug }) => ({ slug }), '/api/v1/articles/three-words'],
  ['a push message', ({ _id }) => ({ _id }), '/get'],
  ['a card', (article) => ({ ...article }), '/api/v1/articles/three-words'],
])('an article opened twice from %s is requested once', async (_, routeArticle, path) => {
  const navigation = await open(routeArticle(row()));
  expect(screen.getByText('Eat more beans.')).toBeOnTheScreen();
  expect(screen.getByText('Be the first to add a response!')).toBeOnTheScreen();
  // Puts a second page for the same article on top. The list below still has one path, so the
  // second page was served without a request.
  act(() => navigation.dispatch(StackActions.push('Article', { article: routeArticle(row()) })));
  await settle();
  expect(requestedPaths()).toEqual([expect.stringContaining(path)]);
});

test('a retry after a drawing error ignores the stored article and reads it again', async () => {
  const { _id, slug } = row();
  // The stored article has a title but no text, so the two sources can be told apart on the
  // screen.
  store.dispatch({ type: RECEIVED_ARTICLE, data: { _id, slug, title: 'Stored' } as never });
  const SecondArticle = (props: ScreenProps<'Article'>) => (
    <AfterCrash value>
      <Article {...props} />
    </AfterCrash>
  );
  renderOverHome({
    name: 'Article',
    params: { article: { slug } },
    screens: { Article: SecondArticle },
    store,
  });
  // Checked before the clock moves: a page that used the store would show the title in its first
  // drawing.
  expect(screen.queryByText('Stored')).toBeNull();
  await settle();
  expect(screen.getByText('Eat more beans.')).toBeOnTheScreen();
});

// The last three have slashes or dots that would change the path of the request, so they must be
// turned down before it is sent.
test.each([[null], [undefined], [{}], [{ _id: '../users/me' }], [{ slug: 'a/b' }], [{ slug: '..' }]])(
  'no article is found for %j, and no request is sent',
  async (routeArticle) => {
    await open(routeArticle);
    expect(screen.getByText('No article found')).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Share' })).toBeNull();
    expect(requestedPaths()).toEqual([]);
  },
);

test('a retry is offered when an article cannot be loaded, but not when it does not exist', async () => {
  server.goOffline();
  // A whole minute passes on the fake clock, so the load has given up by the time the test presses
  // Retry.
  await open({ slug: 'three-words' }, 60_000);
  expect(screen.queryByText('No article found')).toBeNull();
  server.comeBack();
  await press('Retry');
  expect(screen.getByText('Eat more beans.')).toBeOnTheScreen();
  // Removes the first page, so that the queries below can find nothing of it.
  screen.unmount();

  // The server is reachable now but has no such article, which leads to the notice instead of a
  // retry.
  await open({ slug: 'four-words' });
  expect(screen.getByText('No article found')).toBeOnTheScreen();
});

test('a member can clap, take the clap back and save; a visitor is led to the sign-up', async () => {
  const { _id } = row();
  const navigation = await open({ _id });
  await press('clap');
  expect(navigation.getCurrentRoute()?.name).toBe('SimpleSignUp');
  // The history must name the action that led to the sign-up.
  expect(JSON.stringify(getLatestHistory())).toContain('like_article');
  act(() => navigation.goBack());

  // Logs in while the article stays open, so the same buttons must now work for the member.
  act(() => void logIn(server, store));
  const robin = server.world.people.named('robin');
  await press('clap');
  expect(robin.likedArticles).toContain(_id);
  await press('clap');
  await press('Save');
  expect(robin.likedArticles).not.toContain(_id);
  expect(robin.savedArticles).toContain(_id);
  // Read from the end: like, unlike, save. The visitor's earlier press lies further back and adds
  // no like event among these.
  expect(events().slice(0, 3)).toEqual(['save article', 'unlike article', 'like article']);

  await press('Share');
  expect(sharedContents.at(-1)?.content.message).toContain('/articles/three-words');
});

test('links open in the app, the mail app or the browser, and are reported to analytics', async () => {
  const article = articleRecord(server.world, row());
  // One link for each way out: the mail app, the browser, a page in the app, and an address that
  // must open nothing.
  const tempContent = '[mail](mailto:a@b.example) [site](https://a.example/b) [soup](/hashtags/soup) [no](file:///a)';
  // Stored beforehand, so the page draws this text and not the server's.
  store.dispatch({ type: RECEIVED_ARTICLE, data: { ...article, tempContent } });
  const navigation = await open({ slug: article.slug });
  // 'soup' comes last because it leaves the page; this also makes its event the newest, which the
  // last check reads at index 0.
  for (const text of ['mail', 'site', 'no', 'soup']) fireEvent.press(screen.getByText(text));
  await settle();
  // The `file:` link is absent here, and 'soup' is too, since it opened inside the app.
  expect(openedLinks).toEqual(['mailto:a@b.example', 'https://a.example/b']);
  expect(JSON.stringify(navigation.getCurrentRoute())).toContain('"tag":"soup"');
  const data = { screen_name: 'article', link_url: '/hashtags/soup', entity_type: 'article', entity_id: article._id };
  expect(getLatestHistory()[0]).toMatchObject({ event: 'tap link', data });
});
