/*
 * Sends article actions through a full store and checks what the table of articles and the paging
 * of the saved list hold afterwards. `stateAfter` makes a new store for each call, so no
 * expectation depends on an earlier one.
 */
import { makeStore } from '../store';
import type { ArticlesAction } from './reducer';
import { selectArticle } from './selectors';

const article = (_id: string) => ({ _id, slug: `article-${_id}`, title: _id });

function stateAfter(...actions: ArticlesAction[]) {
  const store = makeStore();
  actions.forEach(store.dispatch);
  return store.getState();
}

test('a like counts once for each member, and only for an article that is known', () => {
  const like = { articleID: 'a', viewerID: 'v' };
  const received: ArticlesAction = { type: 'RECEIVED_ARTICLE', data: article('a') };
  const liking: ArticlesAction = { type: 'LIKING_ARTICLE', ...like };
  const likes = (...actions: ArticlesAction[]) => selectArticle(stateAfter(...actions), 'article-a').likes;
  expect(likes(received, liking, liking)).toEqual(['v']);
  expect(likes(received, liking, { type: 'UNLIKING_ARTICLE', ...like })).toEqual([]);
  // The article was never received, so the like must not leave an entry that has likes and nothing
  // else.
  expect(stateAfter(liking).articles.all).toEqual({});
});

test('after a full page of saved articles comes another, one later if an article is saved meanwhile', () => {
  const page = (length: number) => Array.from({ length }, (_, index) => article(`${length}.${index}`));
  const first: ArticlesAction = { type: 'RECEIVED_VIEWER_ARTICLES_INDEX', data: page(10) };
  const saving: ArticlesAction = { type: 'SAVING_ARTICLE', articleID: 'a', viewerID: 'v' };
  const more: ArticlesAction = { type: 'RECEIVED_VIEWER_ARTICLES_INDEX_MORE', data: page(9) };
  // The first page sets `skip` to 0 + 10, and the save makes it 11.
  expect(stateAfter(first, saving).articles.viewer).toMatchObject({ skip: 11, hasMore: true });
  // `skip` grows by the limit, not by the nine rows that came: 10 + 10 = 20. Nine is less than the
  // limit of ten, so the list has ended.
  expect(stateAfter(first, more).articles.viewer).toMatchObject({ skip: 20, hasMore: false });
});
