import type { Middleware } from '@reduxjs/toolkit';

import { setItem, STORAGE_KEYS } from '@/app/storage';

import type { ReviewsAction } from './actions';
import { CHANGE_FEED_CATEGORY } from './actionTypes';

/** Stores which feed was chosen, so that the app shows it again after the next start. */
export const rememberFeed: Middleware = () => (next) => (action) => {
  const known = action as ReviewsAction;
  if (known.type === CHANGE_FEED_CATEGORY) void setItem(STORAGE_KEYS.feedView, known.category);
  return next(action);
};
