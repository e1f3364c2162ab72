import { configureStore, type Store } from '@reduxjs/toolkit';

import { middlewareApis } from '@/api/queryCache';

import { clearFormerMember } from './memberChange';
import { rememberFeed } from './reviews/rememberFeed';
import { rootReducer } from './rootReducer';
import type { AppDispatch, RootState } from './types';
import { rememberViewer } from './users/rememberViewer';

interface AppStore extends Store<RootState> {
  dispatch: AppDispatch;
}

/** Tests make stores of their own; the app has one, below. */
export const makeStore = (): AppStore =>
  configureStore({
    reducer: rootReducer,
    middleware: (getDefaultMiddleware) =>
      // The state also holds exact money, dates, sets and the handles of running uploads.
      getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }).concat(
        ...middlewareApis.map(({ middleware }) => middleware),
        clearFormerMember,
        rememberFeed,
        rememberViewer,
      ),
  });

export const store = makeStore();
