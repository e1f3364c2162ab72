/*
 * These tests send a request full of private data, make it fail with an answer or without one, and
 * compare what the error holds before and after cleaning. The last one passes a hand-made event
 * instead, whose nested parts are cleaned by different rules.
 */
import axios from 'axios';

import { startSandbox } from '@test/startSandbox';

import { settings } from '@/platform/settings';
import { cleanReport } from './cleanReport';

/**
 * The spread adds the fields that axios puts on its errors; message and stack are listed because
 * JSON normally skips them.
 */
const everythingIn = (error: Error) => JSON.stringify([error.message, error.stack, { ...error }]);

async function failedRequest(): Promise<Error> {
  const url = `${settings.apiRoot}v1/auth/check/email/jane@shop.com?code=secret`;
  const headers = { Authorization: 'bearer secret' };
  return axios.post(url, { password: 'secret' }, { headers }).catch((error) => error);
}

test('the report of a failed request has no headers, bodies, parameters or email address', async () => {
  startSandbox().refuse({ path: 'check', status: 500, body: { message: 'Out of order', email: 'jane@shop.com' } });
  const error = await failedRequest();
  // Shows that the raw error does hold the secret; otherwise the negative check below would prove
  // nothing.
  expect(everythingIn(error)).toMatch(/secret/);
  const report = cleanReport(error);
  expect(report).toBeInstanceOf(Error);
  expect(everythingIn(report)).not.toMatch(/secret|jane/);
  expect(report.message).toMatch(/status code 500 post .*v1\/auth\/check\/email\/\*\*\* Out of order$/);
});

test('the report of a request without a response has no private data, not even in its extra fields', async () => {
  startSandbox().goOffline();
  const error = await failedRequest();
  expect(everythingIn(cleanReport(error))).not.toMatch(/secret|jane/);
  const extra = cleanReport({
    type: 'post',
    request: (error as { request?: unknown }).request,
    answer: { status: 400, data: { email: 'jane@shop.com' } },
  });
  // The numeric status marks `answer` as an exchange, so it shrinks to a summary without its data.
  expect(extra).toMatchObject({ type: 'post', answer: { status: 400 } });
  expect(JSON.stringify(extra)).not.toMatch(/secret|jane/);
});

test('an event of the crash reporter is cleaned but keeps its structure, even with a circular reference', () => {
  const event = {
    message: 'No answer from https://api.shop.com/v1/reviews/query/user=jane',
    request: { url: 'https://api.shop.com/v1/users?name=jane', headers: { Authorization: 'secret' } },
    breadcrumbs: [{ category: 'xhr', data: { method: 'GET', url: '/v1/users/?name=jane', status_code: 200 } }],
    extra: {} as Record<string, unknown>,
  };
  // The copy is registered before its fields are cleaned, so this loop ends at the copy instead of
  // recursing forever.
  event.extra.event = event;
  const report = cleanReport(event);
  expect(report.message).toBe('No answer from https://api.shop.com/v1/reviews/query/');
  expect(report.request.url).toBe('https://api.shop.com/v1/users');
  expect(report.request.headers).toBeUndefined();
  // `status_code` is not `status`, so this object is copied field by field and keeps its own
  // names.
  expect(report.breadcrumbs[0]?.data).toEqual({ method: 'GET', url: '/v1/users/', status_code: 200 });
  expect(report.extra.event).toBe(report);
});
