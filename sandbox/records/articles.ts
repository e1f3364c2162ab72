/*
 * Builds the record of an article from its row, with the author as a card and with likes and
 * comments gathered from the people and comments tables. Those of members whom the viewer has
 * blocked are left out; without a viewer, nobody counts as blocked.
 */
import type { ArticleRecord } from '@/state/records/article';

import type { Person } from '../world/rows/people';
import type { Article } from '../world/rows/posts';
import type { World } from '../world/World';
import { isBlocked, personCard } from './people';
import { commentRecord } from './reviews';

export function articleRecord(world: World, row: Article, viewer?: Person): ArticleRecord {
  const author = world.people.get(row.author);
  return {
    ...row,
    author: author && personCard(author),
    likes: world.people
      .filter(({ _id, likedArticles }) => likedArticles.includes(row._id) && !isBlocked(viewer, _id))
      .map(({ _id }) => _id),
    comments: world.comments
      .filter(({ article, user }) => article === row._id && !isBlocked(viewer, user))
      .map((comment) => commentRecord(world, comment)),
  };
}
