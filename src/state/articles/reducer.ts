/*
 * Keeps article records in one table by id, with an index of slugs, the state of the latest
 * request for a single article, and the reading position in the viewer's saved list. The combined
 * reducers all see each action, so one `RECEIVED_ARTICLE` fills the table, adds the slug and ends
 * the request. `all` and `slugs` both take their records from `articlesIn`, which keeps the two in
 * step. Liking changes the record in the table, whereas saving only moves the reading position.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { sentLength } from '@/platform/nulls';
import type { ArticleRecord } from '../records/article';
import { patched, withRecords } from '../records/entityTable';
import { withId, withoutId } from '../records/idSet';
import { getEntry } from '../getEntry';
import type { EntityTable } from '../shapes';
import type { TypedTag } from '../typedTag';
import * as types from './actionTypes';

/** `TypedTag`: the tag that is being typed in a comment on the article. */
type ArticleTable = EntityTable<ArticleRecord & TypedTag>;
export type ArticleEntry = ArticleTable[string];

export type ArticlesAction =
  /** Without a value, the article was deleted. */
  | { type: 'UPDATED_ARTICLES'; _id: string; value: ArticleEntry | null }
  | { type: 'UPDATED_ARTICLES_RANDOM' }
  /** An article that is asked for by its slug has no id yet. */
  | { type: 'FETCHING_ARTICLE' | 'ERROR_FETCHING_ARTICLE'; _id?: string }
  | { type: 'RECEIVED_ARTICLE'; data: ArticleRecord; _id?: string }
  | {
      type: 'LIKING_ARTICLE' | 'UNLIKING_ARTICLE' | 'SAVING_ARTICLE' | 'UNSAVING_ARTICLE';
      articleID: string;
      viewerID: string;
    }
  | {
      type:
        | 'FETCHING_VIEWER_ARTICLES_INDEX'
        | 'ERROR_FETCHING_VIEWER_ARTICLES_INDEX'
        | 'FETCHING_VIEWER_ARTICLES_INDEX_MORE'
        | 'ERROR_FETCHING_VIEWER_ARTICLES_INDEX_MORE';
    }
  | { type: 'RECEIVED_VIEWER_ARTICLES_INDEX' | 'RECEIVED_VIEWER_ARTICLES_INDEX_MORE'; data: ArticleRecord[] };

/**
 * An action that brings no records gives an empty list, on which `all` and `slugs` return their
 * old state object, so nothing looks changed. A new action that carries records must be added here
 * to reach both of them.
 */
function articlesIn(action: ArticlesAction): ArticleRecord[] {
  switch (action.type) {
    case types.RECEIVED_ARTICLE:
      return [action.data];
    case types.RECEIVED_VIEWER_ARTICLES_INDEX:
    case types.RECEIVED_VIEWER_ARTICLES_INDEX_MORE:
      return action.data;
    default:
      return [];
  }
}

const noArticles: ArticleTable = {};

function all(state = noArticles, action: ArticlesAction): ArticleTable {
  switch (action.type) {
    case types.UPDATED_ARTICLES:
      // A deleted article keeps its key with an empty entry, and its slug still leads to that key.
      // Readers get an article without fields, not the old record.
      return action.value ? patched(state, action._id, action.value) : { ...state, [action._id]: {} };
    case types.LIKING_ARTICLE:
    case types.UNLIKING_ARTICLE: {
      const article = getEntry(state, action.articleID);
      // Without this check a like could create an entry that holds `likes` but no article.
      if (!article) return state;
      const change = action.type === types.LIKING_ARTICLE ? withId : withoutId;
      return patched(state, action.articleID, { likes: change(article.likes, action.viewerID) });
    }
    default: {
      const articles = articlesIn(action);
      if (articles.length === 0) return state;
      return withRecords(state, articles);
    }
  }
}

const noSlugs: Readonly<Record<string, string>> = {};

/** The id of each article, by its slug. */
function slugs(state = noSlugs, action: ArticlesAction): Readonly<Record<string, string>> {
  const articles = articlesIn(action);
  if (articles.length === 0) return state;
  // Slugs are added or overwritten but not removed. If an article's slug changes from `x` to `y`,
  // both lead to its id afterwards.
  return { ...state, ...Object.fromEntries(articles.map(({ slug, _id }) => [slug, _id])) };
}

interface SingleRequest {
  isLoading: boolean;
  _id?: string | null;
  error: boolean;
  fetched: boolean;
}

const noRequest: SingleRequest = { isLoading: false, _id: null, error: false, fetched: false };

/** The latest request for one article. */
function single(state = noRequest, action: ArticlesAction): SingleRequest {
  switch (action.type) {
    case types.FETCHING_ARTICLE:
      return { isLoading: true, _id: action._id, error: false, fetched: false };
    case types.RECEIVED_ARTICLE:
      return { ...state, isLoading: false, _id: null, fetched: true };
    case types.ERROR_FETCHING_ARTICLE:
      // `_id` is kept here, so the state still tells which article failed, while a receipt sets it
      // to null. It is undefined if the article was asked for by its slug.
      return { ...state, isLoading: false, error: true };
    default:
      return state;
  }
}

interface ViewerList {
  isLoading: boolean;
  items: string[];
  error: boolean;
  skip: number;
  limit: number;
  hasMore: boolean;
}

const emptyList: ViewerList = { isLoading: false, items: [], error: false, skip: 0, limit: 10, hasMore: true };

/** How far the viewer's saved articles have been read. The articles are in `all`, and `items` stays empty. */
function viewer(state = emptyList, action: ArticlesAction): ViewerList {
  // `skip` is where the received page began: 0 for a first page, which restarts the count, or the
  // current position for a further one. The limit is added even if fewer rows came, so nine rows
  // at 10 give 20 and end the list. A full page counts as a sign of more, so `hasMore` can still
  // be true after the last article.
  const received = (data: ArticleRecord[], skip: number): ViewerList => ({
    ...state,
    isLoading: false,
    error: false,
    skip: skip + state.limit,
    hasMore: sentLength(data) === state.limit,
  });
  switch (action.type) {
    case types.FETCHING_VIEWER_ARTICLES_INDEX:
    case types.FETCHING_VIEWER_ARTICLES_INDEX_MORE:
      return { ...state, isLoading: true };
    case types.RECEIVED_VIEWER_ARTICLES_INDEX:
      return received(action.data, 0);
    case types.RECEIVED_VIEWER_ARTICLES_INDEX_MORE:
      return received(action.data, state.skip);
    case types.ERROR_FETCHING_VIEWER_ARTICLES_INDEX:
    case types.ERROR_FETCHING_VIEWER_ARTICLES_INDEX_MORE:
      // `skip` and `hasMore` stay as they were, so the same page can be asked for again.
      return { ...state, isLoading: false, error: true };
    case types.SAVING_ARTICLE:
      // The server's list is one longer now, so its next page starts one later.
      return { ...state, skip: state.skip + 1 };
    case types.UNSAVING_ARTICLE:
      // The articles after the removed one move up by one. With ten read, the next page starts at
      // 9; starting at 10 would miss one.
      return { ...state, skip: state.skip - 1 };
    default:
      return state;
  }
}

export const articlesReducer = combineReducers({ all, slugs, single, viewer });
