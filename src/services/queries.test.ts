import { waitFor } from '@testing-library/react-native';

import { startSandbox } from '@test/startSandbox';

import { endSession } from '@/api/session/session';
import { setItem } from '@/app/storage';
import { makeStore } from '@/state/store';
import { RECEIVED_USER } from '@/state/users/actionTypes';

import { api } from './queries';
import { keepSession } from './session/keepSession';

const { getUser, patchUser } = api.endpoints;

const store = makeStore();
keepSession(store.dispatch);

test('a user read by the query cache is merged into the users in the store', async () => {
  const { people } = startSandbox().world;
  const { _id, identity, name } = people.named('mayalim');
  const entry = () => store.getState().users.all[_id];
  Object.assign(people.named('mayalim'), { website: undefined });
  const former = { identity: 'omnivore', website: 'https://former.test' } as const;
  const known = { _id, username: 'mayalim', email: 'maya@sandbox.test', ...former };
  store.dispatch({ type: RECEIVED_USER, data: known });

  await store.dispatch(getUser.initiate({ id: _id, excludeFields: 'identity' }));
  await waitFor(() => expect(entry()).toMatchObject({ name, identity: 'omnivore', email: 'maya@sandbox.test' }));
  expect(entry()).not.toHaveProperty('website', former.website);

  const read = await store.dispatch(getUser.initiate({ id: 'mayalim', selectedIdentity: 'vegetarian' }));
  await waitFor(() => expect(entry()?.identity).toBe('vegetarian'));
  expect(read.data?.identity).toBe(identity);

  await store.dispatch(getUser.initiate({ id: 'nobody' }));
  await waitFor(() => expect(store.getState().users.userProfiles.nobody).toMatchObject({ error: true }));
});

test('an answer that the query cache gets after a log-out does not reach the store', async () => {
  const server = startSandbox();
  server.beSlow(20);
  const { _id } = server.world.people.named('kenji');
  const read = store.dispatch(getUser.initiate({ id: _id }));
  await waitFor(() => expect(server.requests).toHaveLength(1), { interval: 1 });
  endSession();
  await read;
  await new Promise((resolve) => setTimeout(resolve));
  expect(store.getState().users.all[_id]).toBeUndefined();
});

test('changing a user makes the query cache read them again', async () => {
  const server = startSandbox();
  const { _id } = server.world.people.named('robin');
  await setItem('token', server.tokenOf('robin'));
  await store.dispatch(getUser.initiate({ id: _id }));
  await store.dispatch(patchUser.initiate({ id: _id, 'store.name': 'Robin’s jars' }));
  await Promise.all(store.dispatch(api.util.getRunningQueriesThunk()));
  await waitFor(() => expect(store.getState().users.all[_id]?.store?.name).toBe('Robin’s jars'));
});
