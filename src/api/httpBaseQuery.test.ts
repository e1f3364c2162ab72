import type { BaseQueryApi } from '@reduxjs/toolkit/query';

import { startSandbox } from '@test/startSandbox';

import { crashRecorder } from '@/platform/crashReports.web';
import { settings } from '@/platform/settings';

import { httpBaseQuery, type HttpRequest } from './httpBaseQuery';

const query = httpBaseQuery({ baseUrl: settings.apiRoot });
const ask = (request: HttpRequest) => query(request, { type: 'query' } as BaseQueryApi, {});

beforeEach(() => {
  crashRecorder.calls.length = 0;
});

test.each([
  ['rows in a "data" field', 200, { data: [1], totalCount: 1 }, { data: [1] }, 0],
  ['a bare list', 200, [1], { data: [1] }, 0],
  ['a GraphQL answer with errors', 200, { data: null, errors: ['No'] }, { data: { data: null, errors: ['No'] } }, 0],
  ['a refusal with status 200', 200, { success: false }, { error: { status: 200, data: { success: false } } }, 1],
  ['null', 200, null, { error: { status: 200, data: 'The answer is no record' } }, 1],
  ['an empty body', 200, '', { error: { status: 200, data: 'The answer is no record' } }, 1],
  ['a missing record (404)', 404, { error: 'Gone' }, { error: { status: 404, data: { error: 'Gone' } } }, 0],
  ['a server error (500)', 500, { error: 'Oh' }, { error: { status: 500, data: { error: 'Oh' } } }, 1],
  ['a connection error', 0, null, { error: { status: undefined, data: 'Network Error' } }, 1],
])(
  'turns %s into a result for the query cache, and reports unexpected failures',
  async (_, status, body, result, reports) => {
    startSandbox().refuse({ path: '/v2/interests', status, body });
    expect(await ask({ url: 'v2/interests', method: 'get' })).toEqual(result);
    expect(crashRecorder.calls).toHaveLength(reports);
  },
);

test('"data" and "body" are merged into one body; a GraphQL request sends only its query and variables', async () => {
  const server = startSandbox();
  server.refuse({ path: '/api', status: 200 });
  await ask({
    url: 'v2/users/x',
    method: 'patch',
    data: { a: 1 },
    body: { a: 2, b: 3 },
    params: { c: 4, d: undefined },
  });
  await ask({
    url: '/graphql',
    method: 'get',
    data: { a: 1 },
    params: { c: 4 },
    query: 'query',
    variables: { id: 'x' },
  });
  expect(server.requests).toMatchObject([
    { method: 'PATCH', url: `${settings.apiRoot}v2/users/x?c=4`, body: { a: 2, b: 3 } },
    { method: 'POST', url: `${settings.apiRoot}graphql`, body: { query: 'query', variables: { id: 'x' } } },
  ]);
});
