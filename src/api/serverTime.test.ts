/*
 * Checks `serverTime` against a simulated phone whose true time, displayed clock and waking time
 * move separately. An axios client with a stub adapter answers with the true time in its `date`
 * header, and `error` tells how far the estimate is off after each disturbance.
 */
import axios from 'axios';

import { serverTime, watchServerTime } from './serverTime';

const HOUR = 3_600_000;
const begin = Date.parse('2026-07-15T10:00:00Z');

/** A phone whose clock can be set, and which sleeps. `true` is the real time. */
function phone() {
  const time = { true: begin, awake: 5000, clock: begin };
  jest.spyOn(Date, 'now').mockImplementation(() => time.clock);
  jest.spyOn(performance, 'now').mockImplementation(() => time.awake);
  const client = axios.create({
    adapter: async (config) => {
      const headers = { date: new Date(time.true).toUTCString() };
      return { data: '', status: 200, statusText: '', headers, config };
    },
  });
  watchServerTime(client);
  return {
    ask: () => client.get('/'),
    set: (hours: number) => void (time.clock += hours * HOUR),
    sleep(hours: number) {
      time.true += hours * HOUR;
      // `awake` keeps its 5000 here, so only the phone's clock reveals the hours of sleep.
      time.clock += hours * HOUR;
    },
    /** How far `serverTime` is off, in hours. */
    error: () => Math.round((serverTime() - time.true) / HOUR),
  };
}

test('serverTime is right even if the phone’s clock is set to another time or the phone sleeps', async () => {
  const { ask, set, sleep, error } = phone();
  const errors: number[] = [];
  set(5);
  await ask();
  errors.push(error());
  set(-7);
  errors.push(error());
  await ask();
  sleep(3);
  errors.push(error());
  set(4);
  // A clock put forward looks like sleep until an answer comes. Without this request the result
  // would be 4 hours off.
  await ask();
  errors.push(error());
  expect(errors).toEqual([0, 0, 0, 0]);
});
