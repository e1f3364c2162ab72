import { makeStore } from '../store';
import * as types from './actionTypes';
import type { SearchAction } from './reducer';

function start() {
  const store = makeStore();
  return {
    send: (...actions: SearchAction[]) => actions.forEach((action) => store.dispatch(action)),
    state: () => store.getState().search,
  };
}

const page = (length: number, name = 'vegan') =>
  Array.from({ length }, (_, index) => ({ id: `${name}${index}`, name: `${name}${index}`, count: index }));

const now = Date.now();
const asked = (time: number) => ({ type: types.FETCHING_HASHTAGS_SEARCH_INITIAL, time }) as const;
const found = (length: number, time: number, query = 'vegan') =>
  ({ type: types.RECEIVED_HASHTAGS_SEARCH_INITIAL, data: page(length, query), query, time }) as const;

test('only the answer to the newest hashtag search counts', () => {
  const { send, state } = start();
  send(asked(now + 1000), asked(now + 2000), found(3, now + 1000));
  expect(state().hashtags).toMatchObject({ isLoading: true, items: [], lastQuery: '' });
  send(found(5, now + 2000, 'vegetarian'));
  expect(state().hashtags).toMatchObject({ isLoading: false, skip: 20, hasMore: false, lastQuery: 'vegetarian' });
  expect(state().hashtags.items).toHaveLength(5);
});

test('further pages of a hashtag search are appended, and stay when the next one fails', () => {
  const { send, state } = start();
  const time = now + 1000;
  send(
    asked(time),
    found(20, time),
    { type: types.FETCHING_HASHTAGS_SEARCH_MORE, time },
    { type: types.RECEIVED_HASHTAGS_SEARCH_MORE, data: page(20), query: 'vegan', time },
  );
  expect(state().hashtags).toMatchObject({ isLoading: false, skip: 40, hasMore: true });
  send({ type: types.ERROR_FETCHING_HASHTAGS_SEARCH_MORE });
  expect(state().hashtags).toMatchObject({ error: true, lastQuery: '' });
  expect(state().hashtags.items).toHaveLength(40);
});

test('each kind of search has its own "searching" and "searched" flags', () => {
  const { send, state } = start();
  const marks = () => {
    const { searching, searched } = state().search;
    return [searching, searched].map(({ users, hashtags }) => [users, hashtags]);
  };
  send({ type: types.SEARCH_COMPLETE, option: 'hashtags' }, { type: types.SEARCH_STARTING, option: 'users' });
  expect(marks()).toEqual([
    [true, false],
    [false, true],
  ]);
  send({ type: types.SEARCH_COMPLETE, option: 'users' });
  expect(marks()).toEqual([
    [false, false],
    [true, true],
  ]);
});
