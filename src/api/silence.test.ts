import axios, { type AxiosAdapter, type AxiosProgressEvent, type AxiosRequestConfig } from 'axios';

import { askAnew, endInSilence, SILENCE_LIMIT_MS } from './silence';

jest.useFakeTimers();

/** A line on which nothing comes by itself: the test says how far an upload is, and whether it ends. */
function openLine() {
  let sent!: AxiosRequestConfig & { resolve: () => void };
  let count = 0;
  const adapter: AxiosAdapter = (request) =>
    new Promise((resolve, reject) => {
      count += 1;
      sent = { ...request, resolve: () => resolve({ data: 'done', status: 200 } as never) };
      request.signal?.addEventListener?.('abort', () => reject(new axios.CanceledError()));
    });
  const client = axios.create({ adapter });
  endInSilence(client);
  const wait = (share: number) => jest.advanceTimersByTimeAsync(share * SILENCE_LIMIT_MS);
  return {
    client,
    wait,
    count: () => count,
    end: () => sent.resolve(),
    progress: () => sent.onUploadProgress?.({} as AxiosProgressEvent),
  };
}

test('a request without an answer ends as a failure, and not as one that was cancelled', async () => {
  const { client, wait } = openLine();
  const failed = expect(client.get('/')).rejects.toMatchObject({ code: 'ETIMEDOUT', name: 'AxiosError' });
  await wait(1);
  await failed;
  expect(jest.getTimerCount()).toBe(0);
});

test('an upload goes on as long as it makes progress', async () => {
  const { client, wait, progress, end } = openLine();
  const onUploadProgress = jest.fn();
  const answer = client.post('/', new FormData(), { onUploadProgress });
  for (let step = 0; step < 5; step += 1) {
    await wait(0.9);
    progress();
  }
  end();
  expect((await answer).data).toBe('done');
  expect(onUploadProgress).toHaveBeenCalledTimes(5);
});

test('whoever cancels a request still does', async () => {
  const { client, wait } = openLine();
  const controller = new AbortController();
  const ended = expect(client.get('/', { signal: controller.signal })).rejects.toMatchObject({ name: 'CanceledError' });
  await wait(0.5);
  controller.abort();
  await ended;
});

test('what does not come is asked for once more when somebody wants to see it; nothing is changed twice', async () => {
  const { client, wait, count, end } = openLine();
  const answer = client.get('/');
  await wait(0.01);
  askAnew();
  await wait(0.1);
  expect(count()).toBe(1);
  askAnew();
  await wait(0.95);
  expect(count()).toBe(2);
  end();
  expect((await answer).data).toBe('done');

  void client.post('/').catch(() => {});
  await wait(0.5);
  askAnew();
  await wait(0.1);
  expect(count()).toBe(3);
});
