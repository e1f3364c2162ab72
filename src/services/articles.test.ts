import type { Sandbox } from '@sandbox/sandbox';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { endSession } from '@/api/session/session';
import type { ArticleEntry } from '@/state/articles/reducer';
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
  viewer = Object.assign(server.world.people.named('robin'), { savedArticles: [], likedArticles: [] });
  setDefaultAuthorization(server.tokenOf('robin'));
  store.dispatch({ type: 'RECEIVED_VIEWER', data: viewer });
  await store.dispatch(articles.fetchOne({ slug }));
});

const article = () => selectArticle(store.getState(), slug);
const update = (value: ArticleEntry) => store.dispatch({ type: 'UPDATED_ARTICLES', _id: article()._id!, value });

test('an article is found by its name in links and by its id; no other path is asked for', async () => {
  const { _id = '' } = article();
  expect(article()).toMatchObject({ title: 'A cheese board without a cow', author: { username: 'amelie' } });
  expect(selectArticle(store.getState(), _id)).toBe(article());
  await store.dispatch(articles.fetchOne({ _id }));
  expect(server.requests.at(-1)?.path).toBe(`/api/v1/articles/${_id}/get`);

  for (const unknown of ['../users', '..', 'constructor']) {
    await store.dispatch(articles.fetchOne({ slug: unknown }));
    expect(store.getState().articles.single).toMatchObject({ isLoading: false, error: true });
    expect(selectArticle(store.getState(), unknown)).toEqual({});
  }
  expect(server.requests.at(-2)?.url).toContain('/articles/..%2Fusers?');
});

test('a refused save is taken back, a failed like stays', async () => {
  const { _id: articleID } = article();
  const lists = () => {
    const { savedArticles, likedArticles } = selectViewer(store.getState());
    return { savedArticles, likedArticles };
  };
  server.refuse({ path: 'update/', status: 200, body: { success: false } });
  const saving = store.dispatch(articles.save({ articleID, viewerID: viewer._id }));
  store.dispatch(articles.like({ articleID, viewerID: viewer._id }));
  expect(lists()).toEqual({ savedArticles: [articleID], likedArticles: [articleID] });
  await saving;
  expect(lists()).toEqual({ savedArticles: [], likedArticles: [articleID] });
});

test('a comment waits for the server and joins what others wrote meanwhile', async () => {
  const answered = article().comments?.at(-1);
  const typed = { comment: ' Mine ran away. ', responseTo: answered };
  update(typed);

  server.refuse({ path: '/comments', status: 200, body: { err: 'Not now' }, times: 1 });
  await store.dispatch(articles.comment({ article: article(), viewer }));
  expect(article()).toMatchObject({ ...typed, isLoading: false, comments: { length: 2 } });

  const shown = article();
  const posting = store.dispatch(articles.comment({ article: shown, viewer }));
  await store.dispatch(articles.comment({ article: shown, viewer }));
  update({ comments: [...(shown.comments ?? []), { ...answered!, _id: 'other', text: 'So did ours' }] });
  await posting;
  expect(article()).toMatchObject({ comment: '', responseTo: null, isLoading: false });
  expect(article().comments?.slice(2)).toMatchObject([
    { text: 'So did ours' },
    {
      text: typed.comment,
      responseTo: answered?.responseTo,
      receiver: answered?.user?._id,
      user: { username: 'robin' },
    },
  ]);
  expect(server.requests.filter(({ path }) => path.endsWith('/comments'))).toHaveLength(2);
});

test('a comment that a log-out cut off does not stand in the way of the next one', async () => {
  void store.dispatch(articles.comment({ article: { ...article(), comment: 'Wait' }, viewer }));
  expect(article().isLoading).toBe(true);
  endSession();
  store.dispatch({ type: 'LOG_OUT' });
  await store.dispatch(articles.comment({ article: { ...article(), comment: 'Here I am' }, viewer }));
  expect(article().comments?.at(-1)?.text).toBe('Here I am');
});

test('a comment on the article itself goes to its author; blanks go nowhere', async () => {
  const count = server.requests.length;
  await store.dispatch(articles.comment({ article: { ...article(), comment: '  ' }, viewer }));
  expect(server.requests).toHaveLength(count);
  await store.dispatch(articles.comment({ article: { ...article(), comment: 'Lovely' }, viewer }));
  expect(server.requests.at(-1)?.body).toMatchObject({ responseTo: null, receiver: article().author?._id });
});
