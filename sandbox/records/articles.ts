import type { ArticleRecord } from '@/state/records/article';

import type { Article } from '../world/rows/posts';
import type { World } from '../world/World';
import { personCard } from './people';
import { commentRecord } from './reviews';

export function articleRecord(world: World, row: Article): ArticleRecord {
  const author = world.people.get(row.author);
  return {
    ...row,
    author: author && personCard(author),
    likes: world.people.filter(({ likedArticles }) => likedArticles.includes(row._id)).map(({ _id }) => _id),
    comments: world.comments
      .filter(({ article }) => article === row._id)
      .map((comment) => commentRecord(world, comment)),
  };
}
