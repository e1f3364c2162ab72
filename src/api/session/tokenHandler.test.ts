import { startSandbox } from '@test/startSandbox';

import { config } from '@/app/config';
import { setItem } from '@/app/storage';
import { settings } from '@/platform/settings';
import { signIn } from '@/platform/signIn';

import { http } from '../http';
import { installTokenHandler } from './tokenHandler';

const onRenewed = jest.fn();
installTokenHandler(http, onRenewed);

const categories = config.api.categories;
const authorizations = (server: ReturnType<typeof startSandbox>) =>
  server.requests.map(({ headers }) => headers.authorization);

const email = 'robin@sandbox.test';
const password = 'plant-based';

test('the token is the sign-in service’s, else the stored one, else the visitor’s', async () => {
  const server = startSandbox();
  await http.get(categories);
  const stored = server.tokenOf('robin');
  await setItem('token', stored);
  await http.get(categories);
  const user = await signIn.signInWithEmailAndPassword(email, password);
  server.requests.length = 0;
  await http.get(categories);

  expect(authorizations(server)).toEqual([`bearer ${await user.getIdToken()}`]);
  await signIn.signOut();
  server.requests.length = 0;
  await http.get(categories);
  expect(authorizations(server)).toEqual([`bearer ${stored}`]);
});

test('another host gets neither the token nor the app’s headers', async () => {
  const server = startSandbox();
  await setItem('token', server.tokenOf('robin'));
  http.defaults.headers.common['App-Version'] = '1.0.0';
  await http.get(settings.ipInfoUrl, { params: { token: settings.ipInfoToken } });
  const { headers } = server.requests.at(-1)!;
  expect(headers.authorization).toBeUndefined();
  expect(headers['app-version']).toBeUndefined();
});

test('two requests refused at the same time share one renewal, and each is sent once more', async () => {
  const server = startSandbox();
  const user = await signIn.signInWithEmailAndPassword(email, password);
  const renewals = jest.spyOn(Object.getPrototypeOf(user), 'getIdToken');
  server.requests.length = 0;
  server.refuse({ path: '/categories', status: 401, times: 2 });

  const answers = await Promise.all([http.get(categories), http.get(categories)]);

  expect(answers.map(({ status }) => status)).toEqual([200, 200]);
  expect(server.requests.map(({ status }) => status)).toEqual([401, 401, 200, 200]);
  // One for each of the four requests, and one for the renewal.
  expect(renewals).toHaveBeenCalledTimes(5);
  renewals.mockRestore();
  expect(onRenewed).toHaveBeenLastCalledWith(await user.getIdToken());
});

test('a second 401 is final, and no other failure is repeated', async () => {
  const server = startSandbox();
  server.refuse({ path: '/categories', status: 401 });
  await expect(http.get(categories)).rejects.toMatchObject({ response: { status: 401 } });
  expect(server.requests).toHaveLength(2);

  server.comeBack();
  server.refuse({ path: '/categories', status: 403 });
  await expect(http.get(categories)).rejects.toMatchObject({ response: { status: 403 } });
  expect(server.requests).toHaveLength(3);
});
