import { ownEntry } from '../ownEntry';
import type { RootState } from '../types';
import type { ArticleEntry } from './reducer';

const noArticle: ArticleEntry = {};

/** By id or slug. */
export const selectArticle = ({ articles }: RootState, idOrSlug: string): ArticleEntry =>
  ownEntry(articles.all, ownEntry(articles.slugs, idOrSlug) ?? idOrSlug) ?? noArticle;
