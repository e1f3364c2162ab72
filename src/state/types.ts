import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';

import type { rootReducer } from './rootReducer';

export type RootState = ReturnType<typeof rootReducer>;

/**
 * Every domain types its own actions for its reducer. A dispatch takes any action: the generic reads make
 * the names of theirs at run time, and a union of all domains would refuse those.
 */
export type AppAction = UnknownAction;

export type AppDispatch = ThunkDispatch<RootState, undefined, AppAction>;
export type GetState = () => RootState;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, AppAction>;

/** What the generic reads answer: the error or the data, never both. */
export type FetchResult<Data> = [error: unknown, data: null] | [error: null, data: Data];
