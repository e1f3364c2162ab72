import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import type { Person } from '../world/rows/people';
import type { World } from '../world/World';

/** Comments under reviews and articles. */
export function register(app: SandboxApp, world: World): void {
  const { articles, brands, clock, comments, newId, people, restaurants, reviews } = world;

  /** Only those who belong to a business may write in its name. */
  function checkBusiness({ businesses }: Person, entity: { business?: string }): void {
    if (!entity.business || !businesses.includes(entity.business)) {
      throw new Refusal(403, 'Only the business itself may write in its name');
    }
  }

  app.put('/api/v1/:place{reviews|articles}/:id/comments', async (c) => {
    const author = memberOf(c);
    const { place, id } = c.req.param();
    const review = place === 'reviews' ? found(reviews.at(id), 'review') : undefined;
    const article = place === 'articles' ? found(articles.get(id), 'article') : undefined;
    const body = await c.req.json();
    const { text, restaurant, brand, responseTo, receiver, platform, annotatedText, taggedEntities } = body;
    if (!text?.trim()) throw new Refusal(400, 'The comment is empty');
    const answered = comments.get(responseTo ?? undefined);
    if (responseTo && (!answered || (answered.review ?? answered.article) !== (review ?? article)?._id)) {
      throw new Refusal(400, 'There is nothing to answer');
    }
    if (restaurant) checkBusiness(author, found(restaurants.get(restaurant), 'restaurant'));
    if (brand) checkBusiness(author, found(brands.get(brand), 'brand'));
    found(people.get(receiver), 'member');
    const comment = comments.add({
      _id: newId(),
      ...{ review: review?._id, article: article?._id, text, restaurant, brand, responseTo, receiver },
      ...{ platform, annotatedText, taggedEntities },
      user: author._id,
      likes: [],
      status: 'active',
      languages: review?.languages ?? ['en'],
      createdAt: clock.iso(),
    });
    return c.json({ success: true, _id: comment._id });
  });

  app.put('/api/v1/reviews/comments/:id/like', async (c) => {
    const { _id } = memberOf(c);
    const comment = found(comments.get(c.req.param('id')), 'comment');
    const { type } = await c.req.json();
    if (type !== 'like' && type !== 'unlike') throw new Refusal(400, 'The type is "like" or "unlike"');
    comment.likes = comment.likes.filter((id) => id !== _id).concat(type === 'like' ? _id : []);
    return c.json({ success: true });
  });
}
