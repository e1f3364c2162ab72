import type { BaseQueryFn } from '@reduxjs/toolkit/query';
import axios, { AxiosError, type AxiosRequestConfig } from 'axios';

import { isRecord } from './answers';
import { logException } from './errors';
import { http } from './http';

export interface HttpRequest {
  url: string;
  method?: AxiosRequestConfig['method'];
  data?: Record<string, unknown>;
  body?: Record<string, unknown>;
  params?: Record<string, unknown>;
  query?: string;
  variables?: Record<string, unknown>;
}

interface HttpFailure {
  status: number | undefined;
  data: unknown;
}

const resolveAgainst = (baseUrl: string, url: string): string =>
  /^https?:/i.test(url) ? url : baseUrl.replace(/\/$/, '') + '/' + url.replace(/^\//, '');

const toAxios = (request: HttpRequest): AxiosRequestConfig => {
  const { url, method, data, body, params, query, variables } = request;
  if (url.includes('graphql')) return { method: 'post', data: { query, variables } };
  return { method, params, data: data || body ? { ...data, ...body } : undefined };
};

function failureOf(error: unknown): HttpFailure {
  const message = error instanceof Error ? error.message : String(error);
  const response = axios.isAxiosError(error) ? error.response : undefined;
  return { status: response?.status, data: response?.data || message };
}

/** Sends the requests of the query cache through the shared client, and unwraps the `data` of the answers. */
export const httpBaseQuery =
  ({ baseUrl = '' }: { baseUrl?: string } = {}): BaseQueryFn<HttpRequest, unknown, HttpFailure> =>
  async (request, { type }) => {
    try {
      const answer = await http.request({
        ...toAxios(request),
        url: resolveAgainst(baseUrl, request.url),
        // A log-out would leave the request pending for ever, and with it everybody who reads this cache entry next.
        outlivesSession: true,
      });
      // The answer to a mutation may be empty.
      const isExpected = isRecord(answer.data) || (type === 'mutation' && answer.data === '');
      if (!isExpected) {
        // Thrown, since the cache would keep a refusal as data, and return it to the next try.
        throw new AxiosError('The answer is no record', undefined, answer.config, answer.request, answer);
      }
      return { data: answer.data.data ?? answer.data };
    } catch (error) {
      logException(error);
      return { error: failureOf(error) };
    }
  };
