import type { Middleware } from '@reduxjs/toolkit';

import { setItem, STORAGE_KEYS } from '@/app/storage';

import type { RootState } from '../types';
import { selectViewer } from './selectors';

/** Stores every change of the viewer's record, for a start without a connection. */
export const rememberViewer: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const before = selectViewer(getState());
    const result = next(action);
    const viewer = selectViewer(getState());
    // The viewer is stored like the result of a request: a `FetchResult` without an error.
    if (viewer._id && viewer._id === before._id && viewer !== before) void setItem(STORAGE_KEYS.viewer, [null, viewer]);
    return result;
  };
