/*
 * Serves articles by ids, slug or id, and keeps each member's liked and saved ones. Those lists
 * belong to the member, not to the article, which is why each answer goes through `articleRecord`
 * together with the viewer.
 */
import { changedList } from '../frame/changedList';
import { listOf, pageOf } from '../frame/parameters';
import { found } from '../frame/Refusal';
import { memberOf, type SandboxApp, viewerOf } from '../frame/viewer';
import { articleRecord } from '../records/articles';
import { tell } from '../world/tell';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  const { articles } = world;

  app.get('/api/v1/articles/query', (c) => {
    const viewer = viewerOf(c);
    return c.json(pageOf(c, articles.pick(listOf(c, 'in'))).map((row) => articleRecord(world, row, viewer)));
  });

  // This pattern also matches "/articles/query", so the query route has to be registered before
  // it.
  app.get('/api/v1/articles/:slug', (c) => {
    const article = articles.find(({ slug }) => slug === c.req.param('slug'));
    return c.json(articleRecord(world, found(article, 'article'), viewerOf(c)));
  });

  app.get('/api/v1/articles/:id/get', (c) =>
    c.json(articleRecord(world, found(articles.get(c.req.param('id')), 'article'), viewerOf(c))),
  );

  // The name in the list is both the end of the path and the field of the member that changes.
  for (const list of ['likedArticles', 'savedArticles'] as const) {
    app.put(`/api/v1/users/update/${list}`, async (c) => {
      const viewer = memberOf(c);
      const { article, type } = await c.req.json();
      const { _id, author } = found(articles.get(article), 'article');
      viewer[list] = changedList(viewer[list], _id, type);
      // Only adding a like tells the author; taking it back or saving the article does not. An
      // article without an author has nobody to tell.
      const isLiked = list === 'likedArticles' && type === 'add';
      if (isLiked && author)
        tell(world, { type: 'likeArticleSuccess', sender: viewer._id, receiver: author, article: _id });
      return c.json({ success: true });
    });
  }
}
