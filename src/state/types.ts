import type { AppAction } from './appAction';
import type { rootReducer } from './rootReducer';

export type { AppAction };

export type RootState = ReturnType<typeof rootReducer>;
export type GetState = () => RootState;

export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: GetState) => Result;

/** Takes thunks, and the actions of the domains with exactly their fields. */
export interface AppDispatch {
  <Result>(thunk: (dispatch: AppDispatch, getState: GetState, extra: undefined) => Result): Result;
  (action: AppAction): AppAction;
  (actionOrThunk: AppAction | AppThunk<unknown>): unknown;
}

/** The result of reading a record: the error or the data, never both. */
export type FetchResult<Data> = [error: unknown, data: null] | [error: null, data: Data];
