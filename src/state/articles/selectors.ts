import { getEntry } from '../getEntry';
import type { RootState } from '../types';
import type { ArticleEntry } from './reducer';

const noArticle: ArticleEntry = {};

/** Finds an article by its id or slug. */
export const selectArticle = ({ articles }: RootState, idOrSlug: string): ArticleEntry =>
  getEntry(articles.all, getEntry(articles.slugs, idOrSlug) ?? idOrSlug) ?? noArticle;
