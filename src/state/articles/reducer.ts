import type { ArticleRecord } from '../records/article';
import type { Entity } from '../shapes';

interface ArticlesState {
  all: Record<string, Entity<ArticleRecord>>;
  slugs: Record<string, string>;
  single: { isLoading: boolean; _id: string | null; error: boolean; fetched: boolean };
  viewer: { isLoading: boolean; items: string[]; error: boolean; skip: number; limit: number; hasMore: boolean };
}

const initialState: ArticlesState = {
  all: {},
  slugs: {},
  single: { isLoading: false, _id: null, error: false, fetched: false },
  viewer: { isLoading: false, items: [], error: false, skip: 0, limit: 10, hasMore: true },
};

export const articlesReducer = (state = initialState): ArticlesState => state;
