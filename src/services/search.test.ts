import { waitFor } from '@testing-library/react-native';

import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { makeStore } from '@/state/store';

import { categorySearch } from './search';

test('an answer or a failure that was overtaken does not touch the newest suggestions', async () => {
  const server = startSandbox();
  const store = makeStore();
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
  const look = (text: string, time: number) =>
    store.dispatch(categorySearch({ type: 'users', subtype: 'comment', query: { query: 'text', text }, time }));

  for (const status of [200, 500]) {
    const count = server.requests.length;
    server.beSlow(150);
    const overtaken = look('ma', Date.now());
    await waitFor(() => expect(server.requests).toHaveLength(count + 1));
    server.comeBack();
    await look('may', Date.now() + 1);
    if (status === 500) server.refuse({ path: 'v1/users', status });
    await overtaken;
    const { items, ...state } = store.getState().users.comment;
    expect(items).toMatchObject([{ username: 'mayalim' }]);
    expect(state).toMatchObject({ isLoading: false, fetched: true, error: false });
  }
});
