import { createApi } from '@reduxjs/toolkit/query/react';

import { settings } from '@/platform/settings';

import { httpBaseQuery } from './httpBaseQuery';

/** Answers that several screens read and no reducer keeps. Services add endpoints with `injectEndpoints`. */
export const queryCache = createApi({
  reducerPath: 'api',
  baseQuery: httpBaseQuery({ baseUrl: settings.apiRoot }),
  keepUnusedDataFor: 60,
  tagTypes: ['User'],
  endpoints: () => ({}),
});

/** Every query cache whose middleware the store needs. */
export const middlewareApis = [queryCache];
