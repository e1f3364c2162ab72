/*
 * Sends requests through `failWhenSilent` over a connection that the test controls, and moves a
 * fake clock to see when they fail, are repeated or go on. `openLine` keeps each try in `sent`, so
 * a repeated request shows up as a second entry with its own abort signal.
 */
import axios, { type AxiosAdapter, type AxiosProgressEvent, type AxiosRequestConfig } from 'axios';

import { resendSlowReads, failWhenSilent, SILENCE_LIMIT_MS } from './silence';

jest.useFakeTimers();

/** A connection on which requests stay open, or are answered late. The test reports upload progress and ends them. */
function openLine(answersAfter?: number) {
  const sent: (AxiosRequestConfig & { resolve: () => void })[] = [];
  const adapter: AxiosAdapter = (request) =>
    new Promise((resolve, reject) => {
      const answer = () => resolve({ data: 'done', status: 200 } as never);
      sent.push({ ...request, resolve: answer });
      if (answersAfter) setTimeout(answer, answersAfter);
      // Without this an aborted try would stay open, and `send` could neither repeat it nor report
      // the timeout.
      request.signal?.addEventListener?.('abort', () => reject(new axios.CanceledError()));
    });
  const client = axios.create({ adapter });
  failWhenSilent(client);
  const wait = (share: number) => jest.advanceTimersByTimeAsync(share * SILENCE_LIMIT_MS);
  return {
    client,
    wait,
    sent,
    end: () => sent.at(-1)!.resolve(),
    progress: () => sent.at(-1)!.onUploadProgress?.({} as AxiosProgressEvent),
  };
}

test('a request without a response fails with a timeout, not as a cancelled one', async () => {
  const { client, wait } = openLine();
  // The expectation is attached before the clock moves, so the rejection finds a handler.
  const failed = expect(client.get('/')).rejects.toMatchObject({ code: 'ETIMEDOUT', name: 'AxiosError' });
  await wait(1);
  await failed;
  expect(jest.getTimerCount()).toBe(0);
});

test('an upload goes on as long as it makes progress', async () => {
  const { client, wait, progress, end } = openLine();
  const onUploadProgress = jest.fn();
  const answer = client.post('/', new FormData(), { onUploadProgress });
  // Five waits of 54 seconds make 270 in all, far above the limit, but no single pause reaches 60.
  for (let step = 0; step < 5; step += 1) {
    await wait(0.9);
    progress();
  }
  end();
  expect((await answer).data).toBe('done');
  expect(onUploadProgress).toHaveBeenCalledTimes(5);
});

test('a request can still be cancelled by its caller', async () => {
  const { client, wait } = openLine();
  const controller = new AbortController();
  const ended = expect(client.get('/', { signal: controller.signal })).rejects.toMatchObject({ name: 'CanceledError' });
  await wait(0.5);
  controller.abort();
  await ended;
});

test('resendSlowReads sends a slow read again, and cancels the first try', async () => {
  const { client, wait, sent, end } = openLine();
  const answer = client.get('/');
  await wait(0.01);
  resendSlowReads();
  await wait(0.1);
  expect(sent).toHaveLength(1);
  // The first call came after 0.6 seconds, below the 5 that a repeat needs. Now 6.6 have passed.
  resendSlowReads();
  // These 57 seconds would exceed the limit of the first try, but the second has a minute of its
  // own.
  await wait(0.95);
  expect(sent.map(({ signal }) => signal?.aborted)).toEqual([true, false]);
  end();
  expect((await answer).data).toBe('done');
});

test('calling resendSlowReads repeatedly still lets a slow response arrive', async () => {
  const { client, sent } = openLine(8000);
  const answer = jest.fn();
  void client.get('/').then(answer);
  // The press at 6 seconds repeats the request, which must then wait 10 seconds before another
  // repeat. Those at 9 and 12 are too early, and the answer comes at 14.
  for (let presses = 0; presses < 5; presses += 1) {
    await jest.advanceTimersByTimeAsync(3000);
    resendSlowReads();
  }
  expect(answer).toHaveBeenCalledTimes(1);
  expect(sent).toHaveLength(2);
});

test('resendSlowReads does not send a change again', async () => {
  const { client, wait, sent, end } = openLine();
  const answer = client.post('/');
  await wait(0.5);
  resendSlowReads();
  await wait(0.1);
  end();
  await answer;
  expect(sent).toHaveLength(1);
});
