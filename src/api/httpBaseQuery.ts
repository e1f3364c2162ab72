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

/** Lets the query cache speak through the shared client; answers lose their outer `data`. */
export const httpBaseQuery =
  ({ baseUrl = '' }: { baseUrl?: string } = {}): BaseQueryFn<HttpRequest, unknown, HttpFailure> =>
  async (request, { type }) => {
    try {
      const answer = await http.request({
        ...toAxios(request),
        url: resolveAgainst(baseUrl, request.url),
        // A cache entry that never settles would keep its next readers waiting for ever.
        outlivesSession: true,
      });
      // The cache keeps what it is given: whoever tries again would get it again.
      if (!isRecord(answer.data) && !(type === 'mutation' && answer.data === '')) {
        throw new AxiosError('The answer is no record', undefined, answer.config, answer.request, answer);
      }
      return { data: answer.data.data ?? answer.data };
    } catch (error) {
      logException(error);
      return { error: failureOf(error) };
    }
  };
