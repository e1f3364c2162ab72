import { waitFor } from '@testing-library/react-native';

import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { makeStore } from '@/state/store';

import { categorySearch } from './search';

test('the late answer or failure of an older search does not change the newest one', async () => {
  const server = startSandbox();
  const store = makeStore();
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
  const look = (text: string, time: number) =>
    store.dispatch(
      categorySearch({ type: 'hashtags', subtype: 'searchInitial', query: { query: 'text', text }, time }),
    );

  for (const status of [200, 500]) {
    const count = server.requests.length;
    server.beSlow(150);
    const overtaken = look('te', Date.now());
    await waitFor(() => expect(server.requests).toHaveLength(count + 1));
    server.comeBack();
    await look('tempeh', Date.now() + 1);
    if (status === 500) server.refuse({ path: 'v1/hashtags', status });
    await overtaken;
    const { items, ...state } = store.getState().search.hashtags;
    expect(items).toMatchObject([{ tag: 'tempeh' }]);
    expect(state).toMatchObject({ isLoading: false, fetched: true, error: false });
  }
});
