/*
 * Runs the article actions against a sandbox server and a real store, then checks both the state
 * and the requests sent. Each test starts with a signed-in viewer and one article already fetched.
 */
import type { Sandbox } from '@sandbox/sandbox';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { selectArticle } from '@/state/articles/selectors';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';

import { articles } from './articles';

const slug = 'a-cheese-board-without-a-cow';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let viewer: { _id: string; username: string };

beforeEach(async () => {
  server = startSandbox();
  store = makeStore();
  // `Object.assign` returns the sandbox's own record, so the server and the store both start with
  // empty lists.
  viewer = Object.assign(server.world.people.named('robin'), { savedArticles: [], likedArticles: [] });
  setDefaultAuthorization(server.tokenOf('robin'));
  store.dispatch({ type: 'RECEIVED_VIEWER', data: viewer });
  await store.dispatch(articles.fetchOne({ slug }));
});

const article = () => selectArticle(store.getState(), slug);

test('an article is found by slug and id, and an invalid slug cannot lead to another path', async () => {
  const { _id = '' } = article();
  expect(article()).toMatchObject({ title: 'A cheese board without a cow', author: { username: 'amelie' } });
  // `toBe` requires the very same object, whether it is looked up by slug or by id.
  expect(selectArticle(store.getState(), _id)).toBe(article());
  await store.dispatch(articles.fetchOne({ _id }));
  expect(server.requests.at(-1)?.path).toBe(`/api/v1/articles/${_id}/get`);

  // 'constructor' is a name that every plain object inherits, so a careless lookup would find
  // something under it.
  for (const unknown of ['../users', '..', 'constructor']) {
    await store.dispatch(articles.fetchOne({ slug: unknown }));
    expect(store.getState().articles.single).toMatchObject({ isLoading: false, error: true });
    expect(selectArticle(store.getState(), unknown)).toEqual({});
  }
  // The second to last request is the one for '../users', with its slash encoded: '..' in between
  // was never sent.
  expect(server.requests.at(-2)?.url).toContain('/articles/..%2Fusers?');
});

test('a refused save is reverted, but a refused like stays', async () => {
  const { _id: articleID } = article();
  const lists = () => {
    const { savedArticles, likedArticles } = selectViewer(store.getState());
    return { savedArticles, likedArticles };
  };
  // The status is 200, so only `success` in the body tells that the change was refused.
  server.refuse({ path: 'update/', status: 200, body: { success: false } });
  const saving = store.dispatch(articles.save({ articleID, viewerID: viewer._id }));
  store.dispatch(articles.like({ articleID, viewerID: viewer._id }));
  // Both taps show before the server has answered.
  expect(lists()).toEqual({ savedArticles: [articleID], likedArticles: [articleID] });
  await saving;
  expect(lists()).toEqual({ savedArticles: [], likedArticles: [articleID] });
});
