/*
 * Tests how the category list is loaded, filtered and requested again after a failure, against a
 * sandbox server that can go offline. A failed fetch leaves a planned retry, which runs when its
 * pause ends or when the app returns to the foreground, whichever is first. The last tests drive
 * the retry plan directly, with fake timers.
 */
import { waitFor } from '@testing-library/react-native';

import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { makeRetryPlan } from '@/api/retryPlan';
import { endSession } from '@/api/session/session';
import { setAppState } from '@/platform/appState.web';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { selectCategories } from '@/state/categories/selectors';
import { makeStore } from '@/state/store';

import { fetchCategories } from './categories';

afterEach(() => jest.useRealTimers());

function returnToFront() {
  setAppState('background');
  setAppState('active');
}

test('categories that failed to load are requested again when the app returns to the foreground', async () => {
  const server = startSandbox();
  const store = makeStore();
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
  const categories = () => selectCategories(store.getState());

  server.goOffline();
  await store.dispatch(fetchCategories());
  expect(store.getState().categories.index).toEqual({ isLoading: false, items: [], error: true });
  server.comeBack();
  returnToFront();
  // A log-out meanwhile does not end the request.
  endSession();
  await waitFor(() => expect(categories()).toHaveLength([...server.world.categories].length));

  const count = server.requests.length;
  // The retry has already run, so a second return must find nothing planned and send no request.
  returnToFront();
  expect(server.requests).toHaveLength(count);
});

test('a category without a title is left out, and the others are kept', async () => {
  const server = startSandbox();
  const store = makeStore();
  const [first, ...others] = [...server.world.categories];
  // This changes the sandbox's own record, so the server really sends a null title.
  Object.assign(first!, { title: null });
  await store.dispatch(fetchCategories());
  expect(selectCategories(store.getState())).toHaveLength(others.length);
});

test('each retry waits twice as long as the one before', async () => {
  jest.useFakeTimers();
  const server = startSandbox();
  server.goOffline();
  await makeStore().dispatch(fetchCategories());
  // The first fetch counts as one request. For the 10,000 ms pause, `count` is 1: two requests
  // until its last millisecond, then three.
  for (const [count, pause] of [5000, 10_000, 20_000].entries()) {
    await jest.advanceTimersByTimeAsync(pause - 1);
    expect(server.requests).toHaveLength(count + 1);
    await jest.advanceTimersByTimeAsync(1);
    expect(server.requests).toHaveLength(count + 2);
  }
});

describe('a planned retry', () => {
  beforeEach(() => jest.useFakeTimers());

  test('replaces the one planned before, and runs once', () => {
    const plan = makeRetryPlan();
    const [first, second] = [jest.fn(), jest.fn()];
    plan(5000, first);
    plan(10_000, second);
    // This also passes the 5000 ms of the first plan, which would have run if it were still
    // standing.
    jest.advanceTimersByTime(9999);
    expect(second).not.toHaveBeenCalled();
    jest.advanceTimersByTime(1);
    returnToFront();
    expect(first).not.toHaveBeenCalled();
    expect(second).toHaveBeenCalledTimes(1);
  });

  test('is cancelled by its abort signal', () => {
    const retry = jest.fn();
    const controller = new AbortController();
    makeRetryPlan()(5000, retry, controller.signal);
    controller.abort();
    // Both triggers are tried after the abort: the return to the foreground and the end of the
    // pause.
    returnToFront();
    jest.advanceTimersByTime(5000);
    expect(retry).not.toHaveBeenCalled();
  });
});
